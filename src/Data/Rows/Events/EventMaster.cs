/*
 * Describes an event by its type, its pictures and its closing dates. The picture names are built
 * from AssetName with a fixed prefix, while the preview figure is found by Code, so changing
 * either value changes which assets are loaded.
 */
namespace Tarvo.Data.Master;

/// <summary>A limited-time event.</summary>
public sealed class EventMaster : Record
{
    public enum EVENT_TYPE
    {
        [EnumObjectValue("LABEL", "アドベンチャーイベント")]
        adventure = 0,

        [EnumObjectValue("LABEL", "シナリオイベント")]
        scenario = 1,

        [EnumObjectValue("LABEL", "大乱戦")]
        allOutBattle = 2,

        [EnumObjectValue("LABEL", "バトルラッシュ")]
        tournament = 3,

        [EnumObjectValue("LABEL", "マップイベント")]
        layerMap = 4,

        [EnumObjectValue("LABEL", "ダメチャレ")]
        damage = 99,
    }

    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public EVENT_TYPE Kind { get; init; }
    public int Priority { get; init; }
    public string AssetName { get; init; } = "";
    /// <summary>
    /// Kept as text and parsed on each read of AggregateAtDateTime.
    /// </summary>
    public string AggregateAt { get; init; } = ""; // when the results are calculated
    public string AccessEndAt { get; init; } = ""; // when the event's screens close

    public string ButtonAssetName => "btn_" + AssetName;

    public string LogoAssetName => "logo_" + AssetName;

    public string TransitionFadeAssetName => "fade_" + AssetName;

    public string PreviewSDName => $"unit_sd_{Code}_Control";

    public DateTime AggregateAtDateTime => AggregateAt.ToDateTime(DateTime.MinValue);

    /// <summary>
    /// Without a date this is the earliest one, so a comparison with the current time finds the
    /// access already over.
    /// </summary>
    public DateTime AccessEndAtDateTime => AccessEndAt.ToDateTime(DateTime.MinValue);
}
