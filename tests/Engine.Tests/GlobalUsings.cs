global using System;
global using System.Collections;
global using System.Collections.Generic;
global using System.Linq;
global using System.Numerics;
global using SharkTide.Engine;
global using SharkTide.Testing;
global using Xunit;
