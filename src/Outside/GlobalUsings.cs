global using System;
global using System.Collections.Generic;
global using System.Numerics;
global using SharkTide.Engine;
global using SharkTide.Outside.common;
global using ValueMap = System.Collections.Generic.Dictionary<string, object?>;
