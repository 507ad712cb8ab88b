namespace Tarvo.Data.DTO;

/// <summary>An adventure map.</summary>
public sealed class AdventureDTO : ResponseBaseDTO;
