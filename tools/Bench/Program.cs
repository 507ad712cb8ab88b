Tarvo.Bench.MasterReading.Run();
Tarvo.Bench.MasterLoading.Run();
