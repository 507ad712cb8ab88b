/*
 * Describes a seal as read from the data and derives further values from it. OnAfterDeserialize
 * must run before SealCategory, IsCollab or SearchWords are used, because it fills them from
 * Volume and SearchWordsText. The other flags compare Category, and the asset names are built from
 * AssetName at each read, so neither depends on that step.
 */
namespace Tarvo.Data.Master;

/// <summary>A collectible seal.</summary>
public sealed class SealMaster : Record
{
    /// <summary>The number of normal limit breaks.</summary>
    public const int LIMIT_BREAK_MAX_COUNT = 4;

    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public string Name { get; init; } = "";

    [JsonPropertyName("name_version")]
    public string SecondName { get; init; } = "";

    public string NameKana { get; init; } = "";
    public SealEnum.KIND Kind { get; init; }
    public int Rarity { get; init; }
    public SealEnum.UNIT_CATEGORY Category { get; init; }

    /// <summary>The album volume. Certain volumes have their own category.</summary>
    public int Volume { get; init; }

    public int SortOrder { get; init; }

    /// <summary>The base of the seal's asset names.</summary>
    public string AssetName { get; init; } = "";

    public string FrontBGName { get; init; } = "";
    public string Description { get; init; } = "";

    [JsonPropertyName("search_words")]
    public string SearchWordsText { get; init; } = "";

    public bool IsExcludeCollection { get; init; }

    public SealEnum.CATEGORY SealCategory { get; private set; }

    [JsonIgnore]
    public IReadOnlyList<string> SearchWords { get; private set; } = [];

    public bool IsCollab => SealCategory == SealEnum.CATEGORY.Collab;
    public bool IsHead => Category == SealEnum.UNIT_CATEGORY.Head;
    public bool IsAngel => Category == SealEnum.UNIT_CATEGORY.Angel;
    public bool IsDevil => Category == SealEnum.UNIT_CATEGORY.Devil;
    public bool IsAmulet => Category == SealEnum.UNIT_CATEGORY.Amulet;
    public bool IsNextGen => Category == SealEnum.UNIT_CATEGORY.NextGen;
    public bool IsHelper => Category == SealEnum.UNIT_CATEGORY.Helper;
    public int Cost => 1;

    public string FrontName => $"seal_front_{AssetName}";
    public string BackName => $"seal_back_{AssetName}";
    public string ThreeDName => $"seal_3d_{AssetName}";
    public string ThumbnailName => $"seal_thumbnail_{AssetName}";
    /// <summary>
    /// Pads the rarity to four digits: 5 gives "seal_frame_0005".
    /// </summary>
    public string RarityFrame => $"seal_frame_{Rarity:D4}";

    public override void OnAfterDeserialize()
    {
        SealCategory = GetSealCategory();
        // Splitting an empty string would give one empty word, hence the check. "a/b" gives "a"
        // and "b", while "a//b" keeps an empty word between them.
        SearchWords = SearchWordsText.Length == 0 ? [] : SearchWordsText.Split('/');
    }

    SealEnum.CATEGORY GetSealCategory()
    {
        // Compares the volume with the "VOLUME" value attached to each special category. The first
        // match wins, so Extra goes before Collab, and a volume that matches neither is Normal.
        foreach (var category in new[] { SealEnum.CATEGORY.Extra, SealEnum.CATEGORY.Collab })
            if (Volume == category.GetValue<int>("VOLUME"))
                return category;
        return SealEnum.CATEGORY.Normal;
    }
}
