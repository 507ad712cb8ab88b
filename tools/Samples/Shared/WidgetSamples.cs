/*
 * Registers samples that each show one widget, screen filter or debug panel. AddSamples pairs a
 * name with a factory, and the factory builds a new SceneObject tree when the sample is opened, so
 * nothing is built at registration. The factories here end in Ui.Layer, which stacks the subject
 * on a plain desk or, for the filters, on a landscape. The filter samples differ from the rest in
 * that their volumes live in a static table and are reused at each opening.
 */
using Tarvo.Art;
using Tarvo.View;

namespace Tarvo.Shared;

sealed class WidgetSamples : ISampleSource
{
    /// <summary>
    /// One row makes one sample, named "filter-" plus Name. The Volume objects are created once and
    /// handed to Filtered at each opening, so a change made there stays for the next one.
    /// </summary>
    static readonly (string Name, Volume Volume)[] _filters =
    [
        ("film-sepia", new() { Film = new(SepiaStrength: 1, Darkness: .1f) }),
        ("film-gray", new() { Film = new(Gray: 1, Darkness: .2f), Noise = new(.8f) }),
        (
            "flare",
            new()
            {
                Flare = new()
                {
                    FlareColor = new(1, .8f, .4f),
                    FlarePosition = new(.2f, .9f),
                    FlareSize = 1.1f,
                    ParaColor = new(.5f, .5f, 1),
                    ParaPosition = new(1, 0),
                    ParaSize = 1.2f,
                },
            }
        ),
    ];

    public void AddSamples()
    {
        // The loop variables are new in each round, so each lambda keeps its own volume.
        foreach (var (name, volume) in _filters)
            Samples.Add("filter-" + name, () => Filtered(volume));
        Samples.Add("widget-marquee", Marquee);
        Samples.Add("widget-cells", Cells);
        Samples.Add("widget-grayout", GrayOut);
        Samples.Add("widget-scaling", Scaling);
        Samples.Add("debug-console", Console);
        Samples.Add("debug-login", static () => Ui.Layer("Login", Ui.Desk(), new Presenter.ServerSamplePresenter()));
    }

    static SceneObject Filtered(Volume volume)
    {
        // The table leaves Weight unset, so it is set here. The object is shared between openings,
        // and writing the same 1 again changes nothing.
        volume.Weight = 1;
        var scene = Ui.Backdrop(Land.Meadow, 5).With(new PostProcessing(volume));
        scene.Put(Ui.Figure(new Figure(3, Element.Red), 420).Placed(p => p.At(0, -320)));
        // The button is a sibling of the backdrop that carries PostProcessing, not its child. Its
        // label says that text stays as it is, which is what to check under a filter.
        return Ui.Layer("Filtered", scene, Ui.Primary("文字はそのまま").Placed(p => p.At(560, -400)));
    }

    static SceneObject Marquee()
    {
        // Both boxes are 600 wide, one for a long text and one for a short text, so the two cases
        // can be compared. Only the first sets its own ScrollSpeed.
        var texts = (ScrollText[])
            [
                new ScrollText(Type.OnPicture) { WaitTime = .1f, ScrollSpeed = 200 }.Sized(600, 60),
                new ScrollText(Type.OnPicture) { WaitTime = .1f }.Sized(600, 60),
            ];
        texts[0].UpdateText("星ふる夜市がはじまりました。今だけのシールを集めよう！", " ×3");
        texts[1].UpdateText("短い名前", " ×12");
        var controller = new ScrollTextController();
        // The controller gets the texts after UpdateText has filled them, and is then attached to
        // the column that holds them.
        controller.InitializeScrollText(texts);
        return Ui.Layer("Marquee", Ui.Desk(), Ui.Column([.. texts.Select(t => (SceneObject)t)]).With(controller));
    }

    /// <summary>A list whose cells are still coming in.</summary>
    static SceneObject Cells()
    {
        var column = Ui.Column();
        for (var i = 0; i < 8; i++)
        {
            // i runs from 0 to 7 and is cast straight to Good, while the label counts from 1.
            var cell = Ui.ListCell(Ui.Item((Good)i), Ui.Text(Type.Heading, $"もの {i + 1}"), Ui.Text(Type.Note, "あとから来る"));
            var view = new ListItemAnimationView { DelayTimeWithIndex = .1f, Time = .4f };
            cell.Object.Add(new CanvasGroup());
            cell.Object.Add(view);
            var presenter = new Presenter.ListItemAnimationPresenter(view) { ListAnimationIndex = i };
            // Cells are placed by hand, 108 apart: the first at 380, the last at 380 - 7 * 108 =
            // -376, so the list is nearly centred on zero.
            cell.Place.At(0, 380 - i * 108);
            column.Object.Put(cell);
            // Not awaited, so the loop goes on and all eight cells wait for their start side by
            // side. ListAnimationIndex is what tells them apart.
            Start(presenter).Forget();
        }
        // The column only gathers the cells. Its children are copied to an array first, so that
        // handing them to the layer does not walk a list that may change on the way.
        return Ui.Layer("Cells", [Ui.Desk(), .. column.Object.Children.ToArray()]);

        static async Task Start(Presenter.ListItemAnimationPresenter presenter)
        {
            // The wait lets Cells return the finished layer before the animation starts.
            await Wait.NextFrame();
            presenter.StartAnimation();
        }
    }

    static SceneObject Console()
    {
        var console = new SplitLayoutView();
        foreach (var name in (string[])["プレイヤー", "バトル", "通信"])
        {
            var (_, content) = console.AddSection(name);
            var group = console.CreateVerticalGroup(content, name + "の数値");
            group.Put(console.CreateText("ランク 42"), console.CreateText("スタミナ 118"));
            var row = console.CreateHorizontalGroup(content, "操作");
            row.Put(Ui.Secondary("全回復"), Ui.Secondary("リセット"));
        }
        return Ui.Layer("Console", Ui.Desk(), console);
    }

    /// <summary>
    /// Above, labels keep their size on sheets of any scale; below, one picture fills frames of any size. In a window the seal beside the date
    /// can be turned.
    /// </summary>
    static SceneObject Scaling()
    {
        var (sheets, frames) = (Ui.Row().Gap(120), Ui.Row().Gap(60));
        (sheets.UseScale, frames.UseScale) = (true, true);
        foreach (var scale in (float[])[.6f, 1, 1.4f])
        {
            // The scale sits on the sheet and FixLocalScaler on the text inside it, so the three
            // headings should look equally large at .6, 1 and 1.4.
            var sheet = Ui.Card().Sized(260, 180).Placed(p => p.LocalScale = new(scale));
            sheets.Put(sheet.Put(Ui.Text(Type.Heading, "同じ大きさ").With(new FixLocalScaler())));
        }
        foreach (var (width, height) in ((float, float)[])[(160, 160), (300, 300), (420, 240)])
        {
            var group = new CanvasGroup();
            // The base size of 200 by 200 matches the seal's own 200. The frames are smaller,
            // larger and not square; the last one asks for 2.1 times the width but only 1.2 times
            // the height. The seal and the scaler share one CanvasGroup.
            var picture = Ui.Seal(4, Element.Blue, Rarity.SSR, 200).With(group).With(new ScaleWithParentSize(new(200, 200), group));
            frames.Put(Ui.Card().Sized(width, height).Put(picture));
        }
        // The quotes keep the slash and the colon literal, as .NET would otherwise put in the
        // culture's own separators. Month 5, day 1 and hour 9 come out as 05, 01 and 09, and the 3
        // seconds are dropped.
        var until = new DateTimeText(Ui.Text(Type.OnPicture), format: "yyyy'/'MM'/'dd HH':'mm", suffix: "まで");
        until.SetDateTime(new DateTime(2024, 5, 1, 9, 5, 3));
        var turning = Ui.Seal(7, Element.Green, Rarity.UR, 160);
        // The seal starts out turned, so that its rotation shows even in a still picture.
        turning.Place.LocalRotation = new(0, 40, 0);
        var column = Ui.Column(sheets, frames, Ui.Row(turning.With(new ScrollRotation(turning)), until).Gap(48)).Gap(32);
        column.Place.Stretch();
        return Ui.Layer("Scaling", Ui.Desk(), column);
    }

    static SceneObject GrayOut()
    {
        var row = Ui.Row();
        foreach (var isGray in (bool[])[false, true])
        {
            var gray = new GrayOutImage();
            row.Put(Ui.Sprite("unit_icon_0003", 256).With(gray));
            // Called once the component is attached to its sprite. The first sprite stays plain
            // and the second turns gray, for comparison.
            gray.EnableGrayOut(isGray);
        }
        return Ui.Layer("GrayOut", Ui.Desk(), row);
    }
}
