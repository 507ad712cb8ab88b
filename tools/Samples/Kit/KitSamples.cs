/*
 * Registers each group of the kit's widgets as a sample that can be drawn by name, and builds the
 * scenes for them. Most builders create widgets with fixed texts, set the states worth seeing and
 * hand them to On, which lays them over a desk background. Two small components add what needs a
 * started scene: one holds a button down, the other starts the entrance animations. Loops vary
 * rarity, element, stars and labels by index, so that one picture covers many combinations.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>Every widget of the kit in its states.</summary>
sealed class KitSamples : ISampleSource
{
    public void AddSamples()
    {
        // The builders are passed as method groups, without a call, so nothing is made until the
        // gallery asks for that sample.
        Samples.Add("home-reference", HomeReference.Make);
        Samples.Add("kit-buttons", Buttons);
        Samples.Add("kit-texts", Texts);
        Samples.Add("kit-controls", Controls);
        Samples.Add("kit-frames", Frames);
        Samples.Add("kit-icons", Icons);
        Samples.Add("kit-lists", Lists);
        Samples.Add("kit-recycling-list", () => new InfiniteScrollSceneControl());
        Samples.Add("kit-motion", () => new MotionSample());
        Samples.Add("kit-dialog", Dialog);
        Samples.Add("kit-long-dialog", LongDialog);
        Samples.Add("kit-layout", Layout);
        // The same placeholder at two very different sizes. Margins are 56 on the left, right and
        // bottom: 992 - 816 - 120 and 528 - 72 - 400.
        Samples.Add("kit-stand-in", static () =>
            On(Ui.Panel("とどく前の絵", new StandIn().Spot(56, 72, 720, 400), new StandIn().Spot(816, 72, 120, 120)).Sized(992, 528))
        );
    }

    static SceneObject Layout()
    {
        var stepper = Ui.Stepper();
        stepper.SetRange(1, 12);
        // This dialog gets a width but no height, unlike the other two dialog samples, and has its
        // frame set by Spot at the end.
        var dialog = Ui.Dialog(
            "スタミナ回復",
            880,
            Ui.Text(Type.Body, "みつろうのパンを使って、スタミナを回復します。あふれた分も、なくなりません。"),
            stepper,
            Ui.Card()
                .Holding(
                    Ui.Column(
                        Ui.Field("所持数", Ui.Item(Good.Bookmark, 44), Ui.Text(Type.Number, "286,400")),
                        Ui.Field("スタミナ", Ui.BeforeAfter(Ui.Text(Type.Number, "120"), Ui.Text(Type.Number, "180")))
                    )
                ),
            Ui.Buttons(Ui.Quiet("やめる"), Ui.Primary("回復する"))
        );
        var list = Ui.Column().Gap(24);
        // The description is repeated i times, from one sentence to five, so each card needs more
        // room than the one before and shows how the layout copes with growing text.
        for (var i = 1; i < 6; i++)
            list.Put(
                Ui.Card()
                    .Holding(
                        Ui.Row(
                            Ui.Icon(size: 88),
                            Ui.Column(
                                    Ui.Text(Type.Heading, "夜市チケット"),
                                    Ui.Text(Type.Description, string.Concat(Enumerable.Repeat("夜市でガチャを1回引ける。", i)))
                                )
                                .Gap(4)
                                .Aligned(LayoutAlign.MiddleLeft)
                                .Grow(),
                            Ui.Secondary("使う").Sized(140, 64)
                        )
                    )
            );
        // The list scrolls inside 420 pixels, and the empty panel below grows into what is left of
        // the 964-pixel column.
        var panels = Ui.Column(
            Ui.Panel("持ちもの").Holding(Ui.ScrollColumn(420, list)),
            Ui.Panel().Holding(Ui.Empty("プレゼントは届いていません。")).Grow()
        );
        return On(dialog.Spot(40, 76, 880, 760), panels.Gap(48).Spot(976, 76, 904, 964));
    }

    /// <summary>
    /// The desk goes in before the parts, so it lies behind them. The span parameter lets callers
    /// list any number of parts.
    /// </summary>
    static SceneObject On(params ReadOnlySpan<SceneObject> parts) => Ui.Layer("Desk", Ui.Desk()).Put(parts);

    static SceneObject Buttons()
    {
        var locked = Ui.Primary("まだ押せません");
        // Two separate states: this one turns off Interactable, while the next button sets Disable
        // and leaves Interactable alone. Keep both, since each is drawn from its own flag.
        locked.Interactable = false;
        var refusing = Ui.Secondary("材料が足りない");
        refusing.Disable = true;
        // Buttons are 250 wide in columns 283 apart, so the third ends at 864 and leaves the same
        // 48 margin as on the left. Rows are 120 apart. The small edit button is 64 tall instead
        // of 84 and starts 10 lower, which centres it in its row.
        return On(
            Ui.Panel(
                    "ボタン",
                    Ui.Primary("はじめる").Spot(48, 68, 250, 84),
                    Ui.Secondary("パーティ").Spot(331, 68, 250, 84),
                    Ui.Quiet("閉じる").Spot(614, 68, 250, 84),
                    Ui.Gold("10回引く").Spot(48, 188, 250, 84),
                    Ui.Danger("消す").Spot(331, 188, 250, 84),
                    locked.Spot(614, 188, 250, 84),
                    Held(Ui.Primary("押したとき")).Spot(48, 308, 250, 84),
                    Held(Ui.Secondary("押したとき")).Spot(331, 308, 250, 84),
                    Held(Ui.Quiet("押したとき")).Spot(614, 308, 250, 84),
                    Ui.Secondary("とても長いラベルが入る").Spot(48, 428, 250, 84),
                    refusing.Spot(331, 428, 250, 84),
                    Ui.Secondary("編集").Spot(614, 438, 170, 64)
                )
                .Spot(32, 76, 912, 560),
            Ui.Panel(
                    "しるし",
                    Ui.IconButton(Sign.Back).Spot(48, 68, 76, 76),
                    Ui.IconButton(Sign.Bell, Act.Quiet).Spot(152, 68, 76, 76).Badged(Ui.Badge("3")),
                    Ui.IconButton(Sign.Gift, Act.Gold).Spot(256, 68, 76, 76).Badged(Ui.Badge("NEW")),
                    Ui.IconButton(Sign.Close, Act.Danger).Spot(360, 68, 76, 76),
                    Ui.Quiet("絞る", Sign.Filter).Spot(48, 180, 184, 60),
                    Ui.Quiet("強い順", Sign.Sort).Spot(256, 180, 184, 60),
                    Ui.Gold("1,500", price: Good.Gem).Spot(48, 272, 270, 68),
                    Ui.Gold("286,400", price: Good.Bookmark).Spot(346, 272, 270, 68),
                    Ui.Secondary("シール合わせ", Sign.Seal).Spot(48, 372, 340, 72)
                )
                .Spot(976, 76, 912, 560),
            Ui.Primary("クエスト", Sign.Flag, 58).Spot(1488, 752, 400, 156)
        );
    }

    /// <summary>Shows a button while it is held.</summary>
    static CustomButton Held(CustomButton button)
    {
        // Finger looks up the button on its own object, so it has to be attached to the button
        // itself and not to a parent.
        return button.With(new Finger());
    }

    sealed class Finger : Component
    {
        /// <summary>
        /// Sends a pointer press and no release, so the button stays in its pressed look. It waits
        /// for OnStarted because the button isn't yet beside it while Finger is being constructed.
        /// </summary>
        protected override void OnStarted() => Get<CustomButton>()!.OnPointerDown(new PointerEvent());
    }

    static SceneObject Texts()
    {
        (TextStyle Style, string Text)[] onPaper =
        [
            (Type.Question, "たずねる言葉 36"),
            (Type.Heading, "見出し、名前 30"),
            (Type.Body, "長い文章は枠の中で折りかえして、左右のふちをこえません。"),
            (Type.Small, "小さなボタン、数 26"),
            (Type.Note, "そえる言葉 22"),
        ];
        var column = Ui.Column().Named("Texts");
        // One line for each style in the order of the table, so a new entry there needs no change
        // here. The body text is long on purpose: it has to wrap inside the panel.
        foreach (var (style, text) in onPaper)
            column.Put(Ui.Text(style, text));
        column.Place.Stretch(48, 40, 48, 40);
        // Styles meant for pictures are shown over a backdrop, because the desk or a panel
        // wouldn't show whether they can be read there.
        return On(
            Ui.Panel("文字").Put(column).Spot(32, 76, 912, 500),
            Ui.Letters("大きな喜び", 110).Spot(1000, 100, 860, 110),
            Ui.Window(
                    26,
                    Ui.Backdrop(Land.Meadow, 5, .84f, .7f),
                    Ui.Text(Type.OnPicture with { Size = 34 }, "絵の上の文字").Spot(0, 20, 600, 60),
                    Ui.Text(Type.Great with { Size = 76, Color = Palette.Gold }, "1,284").Spot(0, 90, 600, 100),
                    Ui.Text(Type.Great with { Color = Palette.Mint }, "+180").Spot(0, 190, 600, 80)
                )
                .Spot(1130, 260, 600, 300),
            Ui.Text(Type.Screen, "画面の名 44").Spot(32, 640, 600, 76),
            Ui.Text(Type.Heading, "はばが足りないときは小さくなる").Spot(0, 0, 1, 1).Hidden()
        );
    }

    static SceneObject Controls()
    {
        var lockedSwitch = Ui.Switch(true);
        lockedSwitch.Interactable = false;
        var field = Ui.Field("名前を入れてね", 12);
        // Fills in the name without raising the field's change notification, as there is no input
        // to report.
        field.SetWithoutNotify("ネルフィ");
        // The gauges include the limits 0 and 1 as well as .02, where the filled part is narrower
        // than the bar's rounded ends would like. One badge is given a fixed 42 by 42 frame; the
        // other two are only pinned and moved, so their size is left to the badge. The balloons
        // are anchored to the panel's top left corner, which is why their y is negative.
        return On(
            Ui.Panel(
                    "選ぶ、はかる",
                    Ui.Tabs(Ui.Tab("すべて"), Ui.Tab("育成"), Ui.Tab("シール")).Spot(48, 68, 816, 68),
                    Ui.Switch(true).Spot(52, 176, 108, 52),
                    Ui.Switch().Spot(192, 176, 108, 52),
                    lockedSwitch.Spot(332, 176, 108, 52),
                    Ui.Check("次からたずねない", true).Spot(52, 256, 400, 52),
                    Ui.Check("音を消す").Spot(480, 256, 300, 52),
                    Ui.Slider(0, 1, .6f).Spot(480, 180, 380, 44),
                    Ui.Gauge(.8f).Spot(52, 344, 380, 16),
                    Ui.Gauge(.3f, Palette.Coral).Spot(52, 380, 380, 16),
                    Ui.Gauge(1, Palette.Gold).Spot(52, 416, 380, 24),
                    Ui.Gauge(.02f, Palette.Gold).Spot(480, 344, 380, 16),
                    Ui.Gauge(0).Spot(480, 380, 380, 16),
                    Ui.Stars(3).Spot(480, 416, 220, 38),
                    field.Spot(50, 476, 540, 64),
                    Ui.Field("探す").Spot(620, 476, 240, 64)
                )
                .Spot(32, 76, 912, 600),
            Ui.Panel(
                    "知らせる",
                    Ui.Currency(Good.Gem, "12,480").Spot(48, 68, 270, 60),
                    Ui.Currency(Good.Berry, "118/140", false).Spot(350, 72, 220, 52),
                    Ui.Badge("3").Spot(620, 78, 42, 42),
                    Ui.Badge("NEW").Placed(p => p.Pin(0, 1).At(690, -78)),
                    Ui.Badge("!").Placed(p => p.Pin(0, 1).At(810, -78)),
                    Ui.Balloon("次はここ！")
                        .Placed(p => (p.AnchorMin, p.AnchorMax, p.AnchoredPosition) = (new(0, 1), new(0, 1), new(240, -280))),
                    Ui.Balloon("傾いた吹き出し", 26, 60)
                        .Placed(p => (p.AnchorMin, p.AnchorMax, p.AnchoredPosition) = (new(0, 1), new(0, 1), new(600, -280)))
                )
                .Spot(976, 76, 912, 600),
            Ui.Toast("プレゼントを3個受け取りました", Sign.Gift).Placed(p => p.At(0, -260)),
            Ui.Toast("通信に失敗しました", Sign.Info, Palette.CoralDeep).Placed(p => p.At(0, -390))
        );
    }

    static SceneObject Frames()
    {
        var panel = Ui.Panel("わく");
        for (var i = 0; i < 4; i++)
        {
            // For i from 0 to 3 this gives pictures 4, 11, 18 and 25, levels 9, 29, 49 and 69, and
            // 5 down to 2 stars. Only the second is chosen. A picture has to exist under each of
            // these names.
            var unit = Ui.Icon(Pictures.Of($"unit_icon_{i * 7 + 4}"), (Rarity)i, (Element)(i + 1));
            (unit.LabelText, unit.StarCount, unit.Chosen) = ($"Lv.{i * 20 + 9}", 5 - i, i == 1);
            var item = Ui.Icon(Pictures.Of($"item_{i + 1}_a"), (Rarity)i);
            item.LabelText = $"×{i + 2}";
            // Only the third item is grey, so it can be compared with its neighbours in the same
            // row.
            item.GrayOut = i == 2 ? GrayOut.On : GrayOut.Off;
            // Columns are 208 apart, from x 48 to 672, and the three rows hold units, items and
            // seals. The seals use elements 3 to 6, so they differ from the unit above them.
            panel.Put(
                unit.Spot(48 + i * 208, 70, 130, 130),
                item.Spot(48 + i * 208, 256, 130, 130),
                Ui.Seal(i * 3 + 2, (Element)(i + 3), (Rarity)i).Spot(48 + i * 208, 416, 130, 130)
            );
        }
        var marks = Ui.Row();
        // Elements 1 to 7 each get a mark; 0 is left out.
        for (var i = 1; i < 8; i++)
            marks.Put(Ui.Mark((Element)i));
        // The three cards stand side by side in their plain, chosen and tinted forms, 232 apart.
        return On(
            panel.Spot(32, 76, 912, 580),
            marks.Spot(976, 76, 600, 60),
            Ui.Card(Ui.Text(Type.Heading, "ふつう").Spot(0, 20, 200, 60)).Spot(976, 200, 200, 100),
            new Card { Chosen = true }.Spot(1208, 200, 200, 100),
            new Card { Tint = Palette.Gold.Light(.72f) }.Spot(1440, 200, 200, 100),
            Ui.Window(
                    26,
                    Ui.Backdrop(Land.Shore, 4, .82f),
                    Ui.Figure(new Figure(2, Element.Blue), 300).Placed(p => p.Pin(.5f, 0).At(0, 10))
                )
                .Spot(976, 340, 564, 360)
        );
    }

    /// <summary>Each part appears in its own way. Draw it with --after .05, .15 or .3 to see how.</summary>
    sealed class MotionSample : Component
    {
        /// <summary>
        /// Kept in fields because the constructor places these parts and OnStarted animates them
        /// later.
        /// </summary>
        readonly Panel _dialog = Ui.Dialog(
            "とびだす",
            700,
            420,
            Ui.Text(Type.Question, "はりつけて、はがす。"),
            Ui.Buttons(Ui.Quiet("閉じる"))
        );
        readonly Panel _panel = Ui.Panel("すべりこむ").Spot(32, 144, 400, 800);
        readonly Sticker[] _rewards = [Ui.Item(Good.Gem, 140), Ui.Item(Good.Ticket, 140), Ui.Item(Good.Chest, 140)];

        public MotionSample()
        {
            Place.Stretch();
            this.Put(Ui.Desk(), _panel, _dialog);
            // Rewards stand in one column at y 200, 440 and 680, clear of the dialog and the
            // panel.
            for (var i = 0; i < _rewards.Length; i++)
                this.Put(_rewards[i].Spot(1500, 200 + i * 240, 140, 140));
            this.Put(
                Ui.Figure(new Figure(2, Element.Blue), 300).Placed(p => p.At(0, -500)).Breathing(),
                new TapEffect().Placed(p => p.At(420, -300)),
                Ui.Balloon("次はここ！").Placed(p => p.At(420, 300)).Bobbing()
            );
        }

        protected override void OnStarted()
        {
            // The entrances start here and not in the constructor, since the parts must be in the
            // scene by then. Breathing and Bobbing are requested during construction instead.
            _dialog.PressOn();
            _panel.SlideIn(-48, 0);
            for (var i = 0; i < _rewards.Length; i++)
                _rewards[i].Fall(i * .08f);
        }
    }

    /// <summary>As many icons as a list of units shows.</summary>
    static SceneObject Icons()
    {
        var grid = Ui.Grid(10, 138, 138, 40).Named("Icons");
        for (var i = 0; i < 40; i++)
        {
            // Rarity repeats every four icons and element every seven, so the pairs don't repeat
            // within the first 28 icons.
            var icon = Ui.Icon(Pictures.Of($"unit_icon_{i + 1}"), (Rarity)(i % 4), (Element)(i % 7 + 1), 138);
            (icon.LabelText, icon.StarCount) = ($"Lv.{80 - i}", 5 - i / 10);
            grid.Put(icon);
        }
        return On(grid.Spot(80, 100, 1760, 900));
    }

    static SceneObject Lists()
    {
        var cells = new SceneObject[12];
        // Twelve cells with pictures item_1_a to item_12_a. The counts go up by four, from ×1 to
        // ×45, so both one-digit and two-digit numbers are seen.
        for (var i = 0; i < cells.Length; i++)
            cells[i] = Ui.ListCell(
                Ui.Icon(Pictures.Of($"item_{i + 1}_a"), Rarity.SR),
                Ui.Text(Type.Heading, $"夜市チケット{i + 1}"),
                Ui.Text(Type.Note, "ガチャを1回引ける"),
                Ui.Text(Type.Heading with { Size = 32 }, $"×{i * 4 + 1}")
            );
        var list = Ui.Scroll(cells);
        // The panel has no title, so null is passed for it, and the header across the screen names
        // the list instead.
        return On(
            Ui.Header("持ちもの", Ui.Currency(Good.Bookmark, "286,400"), Ui.Currency(Good.Gem, "12,480")),
            Ui.Panel(null, list.Spot(48, 48, 816, 800)).Spot(32, 144, 930, 904)
        );
    }

    /// <summary>
    /// Uses a landscape behind the dialog instead of the desk, so it builds its own layer and
    /// doesn't go through On. The question has a line break of its own, so it shows two lines even
    /// where one would fit.
    /// </summary>
    static SceneObject Dialog() =>
        Ui.Layer(
            "Dialog",
            Ui.Backdrop(Land.Meadow, 5),
            Ui.Dialog(
                "スタミナ回復",
                960,
                568,
                Ui.Item(Good.Berry, 150),
                Ui.Text(Type.Question, "大きな木の実を1個使って、\nスタミナを50回復しますか？"),
                Ui.Buttons(Ui.Quiet("やめる"), Ui.Primary("回復する"))
            )
        );

    /// <summary>
    /// The title is too long for comfort in a 760-pixel dialog, which is the point of this sample:
    /// it has to stay inside the frame. The body wraps as well, and shares the fixed height of 520
    /// with a row and a button.
    /// </summary>
    static SceneObject LongDialog() =>
        On(
            Ui.Dialog(
                "とても長い題名のダイアログでも、はみ出さない",
                760,
                520,
                Ui.Text(Type.Body, "この問題は、サーバーが答えないときに出ます。しばらくしてから、もう一度試してください。"),
                Ui.Row(Ui.Item(Good.Gem, 60), Ui.Text(Type.Number, "12,480 → 11,980")),
                Ui.Buttons(Ui.Quiet("閉じる"))
            )
        );
}
