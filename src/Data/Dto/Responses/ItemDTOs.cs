namespace Tarvo.Data.DTO;

/// <summary>The items.</summary>
public sealed class ItemDTOs : ResponseBaseDTO
{
    public IReadOnlyList<ItemDTO> Items => UserDataDTO?.Items ?? [];
}

/// <summary>An opened item box.</summary>
public sealed class ItemBoxOpenDTO : RewardResponseBaseDTO;

/// <summary>The present box.</summary>
public sealed class PresentBoxesDTO : ResponseBaseDTO
{
    public PresentBoxDTO? PresentBoxes => UserDataDTO?.PresentBoxes;
}

/// <summary>Presents taken from the box.</summary>
public sealed class PresentReceiveDTO : RewardResponseBaseDTO
{
    public PresentBoxDTO? PresentBoxes => UserDataDTO?.PresentBoxes;
}
