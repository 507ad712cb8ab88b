namespace Tarvo.Data.Master;

/// <summary>A boss that is fought in several quests with shared settings.</summary>
public sealed class AllOutBattleMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string AllOutBattleSettingCode { get; init; } = "";

    [JsonPropertyName("sd_name")]
    public string FigureName { get; init; } = "";

    [JsonIgnore]
    public string SDName => $"unit_sd_{FigureName}_Control";

    public string PortraitName => "unit_sp_cutin_" + FigureName;
}
