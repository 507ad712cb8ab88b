using System.Numerics;
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.MiniGame;
using Category = Tarvo.Data.Enum.Share.SealEnum.UNIT_CATEGORY;

namespace Tarvo.View;

/// <summary>How the families of seals are told apart at a glance, by hue, sign and word, and the chart of which beats which.</summary>
static class MiniGameLooks
{
    const string Wings = "M-2 11C-13 11-19 2-19-9C-12-9-4-6-2 3ZM2 11C13 11 19 2 19-9C12-9 4-6 2 3ZM-8-14A8 3 0 1 1 8-14A8 3 0 1 1-8-14Z";
    const string Horns = "M-15-17L-6-7Q0-10 6-7L15-17L14 1C14 20-14 20-14 1Z";
    const string Pouch = "M-6-10H6L12-3V17H-12V-3ZM0-11L-8-18H8Z";
    const string Crown = "M-16-11L-8-1L0-14L8-1L16-11L13 13H-13Z";

    /// <summary>Each beats the next.</summary>
    static readonly Category[] _circle = [Category.Angel, Category.Amulet, Category.Devil];

    public static (string Name, string Sign, SKColor Hue) Of(Category category) =>
        category switch
        {
            Category.Angel => ("天使", Wings, Element.Blue.Hue()),
            Category.Amulet => ("お守り", Pouch, Element.Green.Hue()),
            Category.Devil => ("悪魔", Horns, Palette.CoralDeep),
            _ => ("ヘッド", Crown, Palette.GoldDeep),
        };

    /// <summary>What a head of this kind does.</summary>
    public static string EffectOf(SealEnum.KIND kind) =>
        kind switch
        {
            SealEnum.KIND.Offense => "スコアアップ",
            SealEnum.KIND.Defense => "シールド",
            SealEnum.KIND.Intellect => "時間かいふく",
            _ => "ヘッドよび",
        };

    /// <summary>Puts the middle of a part so far from the middle of its parent; y points up.</summary>
    public static T Around<T>(this T part, float x, float y, float width, float height)
        where T : Component => part.Placed(place => place.Pin(.5f, .5f).At(x, y).Sized(width, height));

    /// <summary>A jolt that draws the eye to a change.</summary>
    public static void Pop(this Component part, float size = 1.25f) => part.ScaleTo(1, .18f).From(new Vector3(size, size, 1)).Unscaled();

    /// <summary>The card that a seal lies on.</summary>
    public static void DrawCard(SKCanvas c, SKRect r, Category category, string caption)
    {
        var ((_, sign, hue), foot) = (Of(category), r.Height * .21f);
        c.Sticker(Shape.Round(r, r.Width * .12f), Ink.Down(r, hue.Light(.2f), hue.Deep(.1f)));
        c.DrawPath(Shape.Round(new(r.Left + 14, r.Top + 14, r.Right - 14, r.Bottom - foot), r.Width * .08f), Ink.Fill(hue.Light(.62f)));
        Sign.Draw(c, sign, r.Left + foot * .68f, r.Bottom - foot / 2, foot * .62f, SKColors.White);
        c.Text(
            caption,
            r.MidX + foot * .42f,
            r.Bottom - foot / 2,
            foot * .6f,
            SKColors.White,
            SKTextAlign.Center,
            max: r.Width - foot * 1.5f
        );
    }

    /// <summary>The three families in a ring; each arrow points at the one that is beaten.</summary>
    public static Sticker Chart() => new("mini-game-chart", DrawChart);

    static void DrawChart(SKCanvas c, SKRect r)
    {
        var radius = r.Width * .165f;
        SKPoint[] at = [new(r.MidX, r.Top + radius), new(r.Right - radius, r.Bottom - radius), new(r.Left + radius, r.Bottom - radius)];
        foreach (var (index, category) in _circle.Index())
        {
            var ((name, sign, hue), from, to) = (Of(category), at[index], at[(index + 1) % at.Length]);
            var degrees = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
            var arrow = Shape.Svg("M-30-9H4V-22L32 0L4 22V9H-30Z").At((from.X + to.X) / 2, (from.Y + to.Y) / 2, radius / 52, degrees);
            c.DrawPath(arrow, Ink.Fill(hue));
            c.Sticker(Shape.Circle(from.X, from.Y, radius), Ink.Fill(hue), 5, 3);
            Sign.Draw(c, sign, from.X, from.Y - radius * .3f, radius * .8f, SKColors.White);
            c.Text(name, from.X, from.Y + radius * .44f, radius * .44f, SKColors.White, SKTextAlign.Center);
        }

        c.Text("勝つ", r.MidX, r.MidY + r.Height * .08f, radius * .48f, Palette.Quiet, SKTextAlign.Center);
    }

    /// <summary>What the four kinds of heads do.</summary>
    public static VerticalGroup HeadLegend()
    {
        var (tuning, signs) = (MiniGameTuning.Standard, Stage.Current.Shared.Get<SealShareAssets>());
        return Ui.Column(
                Line(SealEnum.KIND.Offense, $"{tuning.ScoreUpEffectTime}秒間 ×{tuning.ScoreUpEffectMagnification}、重ねられる"),
                Line(SealEnum.KIND.Defense, $"ミスを {tuning.AddShieldCount}回 ふせぐ"),
                Line(SealEnum.KIND.Intellect, $"のこり時間 +{tuning.TimeHealValue}秒"),
                Line(SealEnum.KIND.Special, $"ヘッドが {tuning.SpecialTypeSealEffectCount}枚 早く来る")
            )
            .Gap(10);

        SceneObject Line(SealEnum.KIND kind, string about) =>
            Ui.Row(
                    Ui.Sprite(signs.GetTypeIconSprite((int)kind), 64, 64),
                    Ui.Column(
                            Ui.Text(Type.Small, EffectOf(kind), TextAlign.MiddleLeft).FillAcross(),
                            Ui.Text(Type.Note, about, TextAlign.MiddleLeft).FillAcross()
                        )
                        .Gap(0)
                        .Grow()
                )
                .Gap(12)
                .FillAcross();
    }
}
