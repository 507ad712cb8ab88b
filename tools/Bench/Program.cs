Tarvo.Bench.MasterReading.Run();
