/*
 * Builds a fixed picture of a home screen from the kit's widgets, with literal texts and numbers
 * instead of models. Make lays out the backdrop, figures, player plate, currencies, banner and
 * seals in one layer, then adds the side buttons and the bottom menu to it. Places are given in
 * reference-screen pixels from the top left, and helpers turn them into anchored positions.
 */
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A home screen made of the kit's widgets. The bench draws it, too.</summary>
static class HomeReference
{
    /// <summary>
    /// The player plate loads the picture unit_icon_20_red by name, so change both together to keep
    /// the same unit in each place.
    /// </summary>
    static readonly Figure _hero = new(20, Element.Red);

    public static SceneObject Make()
    {
        // The three currencies are 270 wide and 306 apart, which leaves gaps of 36. The last ends
        // at 1618 + 270 = 1888, the same right edge as the banner and the quest button.
        var home = Ui.Layer(
            "Home",
            Ui.Backdrop(Land.Meadow, 5, .24f, .72f, .95f),
            Ui.Figure(Cast.Pukuri, 130).Standing(650, 908),
            Ui.Figure(new Figure(2, Element.Blue), 480).Standing(1240, 884),
            Ui.Figure(_hero, 600).Standing(900, 908),
            Ui.Balloon("今夜はどの星を貼る？", 30, 20).Standing(1240, 456),
            Player(),
            Ui.Currency(Good.Berry, "118/140").OnScreen(1006, 36, 270, 60, LayoutAlign.UpperRight),
            Ui.Currency(Good.Bookmark, "286,400").OnScreen(1312, 36, 270, 60, LayoutAlign.UpperRight),
            Ui.Currency(Good.Gem, "12,480").OnScreen(1618, 36, 270, 60, LayoutAlign.UpperRight),
            Banner(),
            Seals(),
            Ui.Primary("クエスト", Sign.Flag, 58).OnScreen(1488, 752, 400, 156, LayoutAlign.LowerRight)
        );
        AddSide(home);
        AddMenu(home);
        return home;
    }

    /// <summary>
    /// Converts a point measured from the top left, with y going down, to an offset from the
    /// screen's centre with y going up. On a 1920 by 1080 reference, (900, 908) becomes (-60,
    /// -368).
    /// </summary>
    static T Standing<T>(this T part, float x, float y)
        where T : Component => part.Placed(p => p.At(x - Screen.ReferenceWidth / 2, Screen.ReferenceHeight / 2 - y));

    static Panelet Player() => new();

    /// <summary>The player's name, rank and progress to the next one.</summary>
    sealed class Panelet : Component
    {
        public Panelet()
        {
            // The plate is 560 by 116, so the 96-pixel icon has 10 above and below. The rank, the
            // gauge and the note all end at x 532, for instance 360 + 172, and must move together.
            // The gauge's .62 is a literal that isn't worked out from the note's number.
            this.With(new Sticker("player", static (c, r) => c.Sticker(Shape.Round(r, 32), Ink.Fill(Palette.Paper))));
            this.Put(
                Ui.Icon(Pictures.Of("unit_icon_20_red"), Rarity.UR, Element.Red).Spot(10, 10, 96, 96),
                Ui.Text(Type.Heading, "ネルフィ", TextAlign.MiddleLeft).Spot(130, 12, 220, 44),
                Ui.Text(Type.Small with { Color = Palette.Quiet }, "ランク 42", TextAlign.MiddleRight).Spot(360, 12, 172, 44),
                Ui.Gauge(.62f).Spot(132, 60, 400, 16),
                Ui.Text(Type.Note with { Size = 20 }, "次のランクまで 1,250", TextAlign.MiddleRight).Spot(132, 80, 400, 30)
            );
            this.Spot(32, 28, 560, 116);
        }
    }

    static PictureFrame Banner() =>
        Ui.Window(
                26,
                Ui.Backdrop(Land.Night, 4, .3f),
                Ui.Figure(new Figure(15, Element.Purple, Pose.Win), 200).Placed(p => p.At(102, -120)),
                Ui.Text(Type.OnPicture with { Size = 36, Swell = .02f }, "星ふる夜市", TextAlign.MiddleLeft).Spot(20, 16, 240, 56),
                Ui.Text(Type.OnPicture with { Color = Palette.Gold }, "あと 3日", TextAlign.MiddleLeft).Spot(20, 124, 200, 44)
            )
            .OnScreen(1488, 144, 400, 184, LayoutAlign.UpperRight);

    static Panel Seals()
    {
        // Centred under the banner: 376 wide at x 1500, it sits 12 inside the banner's edges on
        // both sides.
        var panel = Ui.Panel().OnScreen(1500, 368, 376, 344, LayoutAlign.MiddleRight);
        int[] seeds = [7, 15, 2, 31];
        // Multiplication and remainder run before the addition, so the elements are 1, 3, 5 and 7,
        // and the rarities 0 to 3. Columns start at x 38 and 204 and rows at y 28 and 182; with
        // 134-pixel seals that leaves equal margins of 38 at the sides and 28 above and below.
        for (var i = 0; i < 4; i++)
            panel.Put(Ui.Seal(seeds[i], (Element)(1 + i * 2 % 7), (Rarity)i).Spot(26 + 12 + i % 2 * 166, 22 + 6 + i / 2 * 154, 134, 134));
        // Tilts the whole panel, seals included, because they are its children.
        panel.Place.LocalRotation = new(0, 0, -2);
        return panel;
    }

    static void AddSide(SceneObject home)
    {
        (string Sign, string Name, string Count)[] side =
        [
            (Sign.Bell, "お知らせ", ""),
            (Sign.Gift, "プレゼント", "3"),
            (Sign.Task, "ミッション", "12"),
            (Sign.Chat, "チャット", ""),
        ];
        // Each entry takes 168 pixels: a 96 button, a gap of 8, a 40 label and a gap of 24. Button
        // and label share the centre line x 94, from 46 + 48 and 10 + 84. Entries with an empty
        // count go through Ui.Badge as well.
        for (var i = 0; i < side.Length; i++)
            home.Put(
                Ui.IconButton(side[i].Sign, Act.Quiet, 96).Badged(Ui.Badge(side[i].Count)).OnScreen(46, 190 + i * 168, 96, 96),
                Ui.Text(Type.OnPicture with { Size = 24 }, side[i].Name).OnScreen(10, 294 + i * 168, 168, 40)
            );
    }

    static void AddMenu(SceneObject home)
    {
        (string Name, string Sign)[] menu =
        [
            ("パーティ", Sign.Party),
            ("ユニット", Sign.Unit),
            ("シール", Sign.Seal),
            ("ガチャ", Sign.Star),
            ("ショップ", Sign.Bag),
            ("メニュー", Sign.Menu),
        ];
        var row = Ui.Row();
        (row.Spacing, row.ExpandWidth, row.ExpandHeight) = (24, true, true);
        foreach (var (name, sign) in menu)
        {
            // The gacha entry is told apart by its label, so renaming it in the table above would
            // also cost it the gold style and the badge.
            var button = name == "ガチャ" ? Ui.Gold(name, sign).Badged(Ui.Badge("1回無料")) : Ui.Secondary(name, sign);
            row.Put(button);
        }
        (row.Place.AnchorMin, row.Place.AnchorMax, row.Place.Pivot) = (new(0, 0), new(1, 0), new(.5f, 0));
        (row.Place.SizeDelta, row.Place.AnchoredPosition) = (new(-64, 100), new(0, 32));
        // The row is anchored to the whole bottom edge. A size delta of -64 leaves 32 free on each
        // side, and it stands 100 tall, 32 above the edge.
        home.Put(row);
    }
}
