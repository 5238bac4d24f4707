Console.WriteLine("Chordara");
