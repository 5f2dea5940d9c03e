global using System;
global using System.Collections;
global using System.Collections.Generic;
global using System.Diagnostics.CodeAnalysis;
global using System.Numerics;
global using SharkTide.Engine;
global using static Widgets;
// A node of settings, saves and server replies: texts, numbers, booleans, lists and further nodes under names.
global using ValueMap = System.Collections.Generic.Dictionary<string, object?>;
global using Sfx = SoundPlayer.SoundEffect;
