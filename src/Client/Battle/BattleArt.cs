using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

/// <summary>Draws the few pieces that only battles have.</summary>
static class BattleArt
{
    /// <summary>The dark plate behind text on the field.</summary>
    public static void Plate(SKCanvas c, SKRect r) =>
        c.Sticker(Shape.Round(r, Math.Min(30, r.Height / 2)), Ink.Down(r, Palette.Dusk.Deep(.4f), Palette.Night), 5, 4);

    public static Sticker PlateOf(float width, float height) => new Sticker("battle plate", Plate).Sized(width, height);

    public static string NameOf(PARTY_INDEX party) =>
        party switch
        {
            PARTY_INDEX.MAIN => "メイン",
            PARTY_INDEX.SUB_ONE => "サブ1",
            PARTY_INDEX.SUB_TWO => "サブ2",
            _ => "エース",
        };

    /// <summary>A toggle at the top of the field, gold while it is on.</summary>
    public static CustomToggle Toggle(string text, float width, float height)
    {
        Sticker Face(Act act) =>
            new Sticker((text, act, "battle toggle"), (c, r) => c.Button(r, text, act, size: r.Height * .42f)).Sized(width, height);
        var toggle = new CustomToggle { OnSeTypeValue = CustomButton.SE_TYPE.SELECT, OffSeTypeValue = CustomButton.SE_TYPE.SELECT };
        toggle.Object.Add(new Image { Color = SKColors.Transparent });
        var (on, off) = (Face(Act.Gold), Face(Act.Secondary));
        (toggle.OnGameObject, toggle.OffGameObject) = (on, off);
        return toggle.Put(off, on).Sized(width, height);
    }
}
