global using System;
global using System.Collections;
global using System.Collections.Generic;
global using System.Numerics;
global using SharkTide.Engine;
global using SharkTide.Testing;
global using Xunit;
global using ValueMap = System.Collections.Generic.Dictionary<string, object?>;
global using Sfx = SoundPlayer.SoundEffect;
