namespace Tarvo.Data.DTO;

/// <summary>A banner of the home screen.</summary>
public sealed class HomeBannerDTO : Record
{
    [JsonPropertyName("asset_url")]
    public string AssetURL { get; set; } = "";

    /// <summary>What a tap does.</summary>
    public TransitionEnum.TYPE Action { get; set; }

    /// <summary>An address, or a code such as a gacha's.</summary>
    public string ActionAddress { get; set; } = "";
    public BannerEnum.POSITION Position { get; set; }
    public int SortOrder { get; set; }
}
