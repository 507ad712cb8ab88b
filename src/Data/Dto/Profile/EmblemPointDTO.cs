namespace Tarvo.Data.DTO;

/// <summary>The player's emblem and how far the next one is; what the server leaves out keeps its marked default.</summary>
public sealed class EmblemPointDTO : Record
{
    public const string EmptyEmblemCode = "EMBLEM_DUMMY_CODE";

    public long Id { get; set; } = -1;
    public string CurrentEmblemCode { get; set; } = EmptyEmblemCode;
    public int Point { get; set; } = -1;

    /// <summary>The emblem reached next.</summary>
    public string ObtainableEmblemCode { get; set; } = EmptyEmblemCode;
}
