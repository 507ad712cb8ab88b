using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Data;

/// <summary>The dimensions of a profile card, shared by editor and server. Positions are relative to its centre, with y up.</summary>
public static class ProfileCard
{
    public const float Width = 1200;
    public const float Height = 675;

    static readonly ProfileDecorationScaleData[] _scales =
    [
        new(Kind.Unit, .35f, .2f, 1),
        new(Kind.Seal, .5f, .25f, 1.1f),
        new(Kind.Title, .8f, .5f, 1.5f),
        new(Kind.Logo, .8f, .4f, 1.6f),
    ];

    /// <returns>Null for a kind that can't be placed.</returns>
    public static ProfileDecorationScaleData? ScaleOf(Kind kind) => Array.Find(_scales, row => row.ItemKind == kind);
}
