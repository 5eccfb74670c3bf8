Console.WriteLine("Encore Academy");
