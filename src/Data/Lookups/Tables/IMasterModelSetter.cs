namespace Tarvo.Model.Master;

public interface IMasterModelSetter
{
    /// <summary>Loads a table. A missing or empty one changes nothing; one that was loaded before is replaced.</summary>
    void MastersSetup<TRow>(IReadOnlyList<TRow>? masters)
        where TRow : class;
}
