namespace Tarvo.Model.Master;

public static class MasterIndexExtensions
{
    /// <summary>As <see cref="MasterIndex{TKey,TValue}.Get"/>, where an empty code is an ordinary way to ask for nothing.</summary>
    public static TValue? GetUnlessEmpty<TValue>(this MasterIndex<string, TValue> index, string? code, Miss miss = default) =>
        string.IsNullOrEmpty(code) ? default : index.Get(code, miss);
}
