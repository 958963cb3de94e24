Console.WriteLine("Content");
