Console.WriteLine("vesmar");
