SharkTide.Content.Program.Start();
