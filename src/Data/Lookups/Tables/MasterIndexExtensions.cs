namespace Tarvo.Model.Master;

public static class MasterIndexExtensions
{
    /// <summary>Like <see cref="MasterIndex{TKey,TValue}.Get"/>, but an empty code is valid and finds nothing.</summary>
    public static TValue? GetUnlessEmpty<TValue>(this MasterIndex<string, TValue> index, string? code, Miss miss = default) =>
        string.IsNullOrEmpty(code) ? default : index.Get(code, miss);
}
