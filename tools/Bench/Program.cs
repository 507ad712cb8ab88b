using Tarvo.Bench;

if (args is [StartUp.EmptyWindow])
{
    StartUp.ShowEmptyWindow();
    return;
}

Console.WriteLine($"  {"What is measured against what", -66}{"times", 8}{"allowed", 8}");
foreach (
    var ratio in Drawing
        .Run()
        .Concat(Lazily(Fighting.Run))
        .Concat(Growth.Run())
        .Concat(Lists.Run())
        .Concat(StartUp.Run())
        .Append(MasterReading.Run())
        .Append(MasterLoading.Run())
)
    Console.WriteLine(ratio);

// A process has only one stage, so each measurement waits until the one before has ended.
static IEnumerable<Ratio> Lazily(Func<Ratio> measure)
{
    yield return measure();
}
