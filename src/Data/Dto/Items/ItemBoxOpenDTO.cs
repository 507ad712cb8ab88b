namespace Tarvo.Data.DTO;

/// <summary>An opened item box.</summary>
public sealed class ItemBoxOpenDTO : RewardResponseBaseDTO;
