using Tarvo.Bench;

if (args is [StartUp.EmptyWindow])
{
    StartUp.ShowEmptyWindow();
    return;
}

Console.WriteLine($"  {"What is measured against what", -62}{"times", 8}{"allowed", 8}");
foreach (
    var ratio in Drawing
        .Run()
        .Concat(Growth.Run())
        .Concat(Lists.Run())
        .Concat(StartUp.Run())
        .Append(MasterReading.Run())
        .Append(MasterLoading.Run())
)
    Console.WriteLine(ratio);
