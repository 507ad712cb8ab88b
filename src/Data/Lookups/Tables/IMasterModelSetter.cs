namespace Tarvo.Model.Master;

public interface IMasterModelSetter
{
    /// <summary>Takes one table. A missing or empty one changes nothing; a table that comes again replaces the earlier one.</summary>
    void MastersSetup<TRow>(IReadOnlyList<TRow>? masters)
        where TRow : class;
}
