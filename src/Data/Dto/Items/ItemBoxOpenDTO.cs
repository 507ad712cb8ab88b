namespace Tarvo.Data.DTO;

/// <summary>The response to opening an item box.</summary>
public sealed class ItemBoxOpenDTO : RewardResponseBaseDTO;
