namespace Tarvo.Model.Master;

/// <summary>The log line for a lookup that finds nothing: the texts before and after the key. The default writes nothing.</summary>
public readonly struct Miss
{
    readonly Action<string>? _write;
    readonly string _before;
    readonly string _after;

    Miss(Action<string> write, string before, string after) => (_write, _before, _after) = (write, before, after);

    public static Miss Error(string before, string after) => new(Log.Error, before, after);

    public static Miss Warning(string before, string after) => new(Log.Warning, before, after);

    public void Write(object? key) => _write?.Invoke($"{_before}{key}{_after}");
}
