namespace Tarvo.Data.DTO;

/// <summary>The player's emblem and the progress towards the next one. Values that the server leaves out keep these defaults.</summary>
public sealed class EmblemPointDTO : Record
{
    public const string EmptyEmblemCode = "EMBLEM_DUMMY_CODE";

    public long Id { get; set; } = -1;
    public string CurrentEmblemCode { get; set; } = EmptyEmblemCode;
    public int Point { get; set; } = -1;

    /// <summary>The next emblem.</summary>
    public string ObtainableEmblemCode { get; set; } = EmptyEmblemCode;
}
