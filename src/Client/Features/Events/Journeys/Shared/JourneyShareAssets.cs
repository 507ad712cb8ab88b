using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Enum;

namespace Tarvo.View;

/// <summary>The coloured labels of a journey's status and of its chance of a great success.</summary>
static class JourneyShareAssets
{
    static readonly (string Text, SKColor Hue)[] _statuses =
    [
        ("ぼしゅう中", Palette.MintDeep),
        ("おつかい中", Palette.Dusk),
        ("帰ってきた", Palette.CoralDeep),
    ];

    static readonly (string Text, SKColor Hue)[] _greatSuccessabilities =
    [
        ("ひくい", Palette.Quiet),
        ("ふつう", Palette.MintDeep),
        ("たかい", Palette.GoldDeep),
        ("かくじつ！", Palette.CoralDeep),
    ];

    public static void ShowStatus(Label label, JourneyEnum.STATUS status) => Show(label, _statuses, (int)status, "GetStatusSprite");

    public static void ShowGreatSuccessability(Label label, JourneyEnum.GREAT_SUCCESSABILITY level) =>
        Show(label, _greatSuccessabilities, (int)level, "GetGreatSuccessabilityStatusSprite");

    static void Show(Label label, (string Text, SKColor Hue)[] looks, int index, string table)
    {
        label.Enabled = index >= 0 && index < looks.Length;
        if (label.Enabled)
            (label.Text, label.Style) = (looks[index].Text, label.Style with { Plate = looks[index].Hue });
        else
            Log.Error($"<color=yellow>JourneyShareAssets.{table}: {index} 配列に存在しない値が指定されています</color>");
    }
}
