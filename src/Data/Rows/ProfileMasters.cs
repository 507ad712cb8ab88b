namespace Tarvo.Data.Master;

/// <summary>The picture behind a profile card.</summary>
public sealed class ProfileBackgroundMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string OutlineAssetName { get; init; } = "";

    public string PackageAssetName => AssetName + "_mask";

    public string OpenPackageAssetName => AssetName + "_open_package";
}

/// <summary>A title that the player can show.</summary>
public sealed class TitleMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string Description { get; init; } = "";
    public int SortOrder { get; init; }
}

/// <summary>A frame around the player's icon.</summary>
public sealed class IconFrameMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string Description { get; init; } = "";
    public int SortOrder { get; init; }
}

/// <summary>An emblem earned with EX-boss points.</summary>
public sealed class EmblemMaster : Record
{
    public string Code { get; init; } = "";
    public int RequiredPoint { get; init; }
    public string ItemCode { get; init; } = "";
}
