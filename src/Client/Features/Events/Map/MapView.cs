using SkiaSharp;
using Tarvo.Art;
using Tarvo.View.MainQuest;

namespace Tarvo.View.EventMap;

/// <summary>An event's land, with counts at the left, small buttons along the top, and stalls along the bottom.</summary>
public sealed class MapView : MainQuest.MapView
{
    readonly Label _nextWaitObject = Ui.Text(Type.OnPicture, "最後のクエストは未クリア");
    readonly Balloon _nextCall = Ui.Balloon("次へ！", 26);

    public MapView(MapGround ground)
        : base(ground)
    {
        _nextCall.Place.AnchorMin = _nextCall.Place.AnchorMax = new(1, .5f);
        _nextCall.Place.At(-104, 36);
        this.Put(
            Counts.Gap(24).Aligned(LayoutAlign.UpperCenter).OnScreen(32, 344, ContentView.CardWidth, 540),
            Ui.Row(Buttons.Gap(12).Padded(new Padding(20, 20, 18, 48)).With(new Sticker("event signs", DrawTray, 0)))
                .Aligned(LayoutAlign.UpperLeft)
                .OnScreen(520, 120, 1180, 150),
            Stalls.Gap(24).Aligned(LayoutAlign.LowerLeft).OnScreen(816, 900, 588, 148, LayoutAlign.LowerLeft),
            Boards.Gap(40).OnScreen(970, 300, 780, 590, LayoutAlign.MiddleRight),
            _nextWaitObject.OnScreen(1280, 368, 460, 40, LayoutAlign.UpperRight).Hidden(),
            _nextCall.Bobbing().Hidden()
        );
    }

    /// <summary>The areas of the counts, the small buttons and the stalls, which the landscape keeps free.</summary>
    public static SKRect[] Clearings { get; } =
    [new(0, 0, 505, 1080), new(505, 0, 1920, 280), new(1740, 280, 1920, 630), new(800, 860, 1420, 1140)];

    /// <summary>The area of the countdown to an adventure's next stage.</summary>
    public static SKRect ClockClearing { get; } = new(1230, 280, 1750, 410);

    /// <summary>Keeps the names of the buttons readable on any land.</summary>
    static void DrawTray(SKCanvas c, SKRect r) => c.DrawPath(Shape.Round(r, 36), Ink.Fill(Palette.Night.Fade(.82f)));

    public VerticalGroup Counts { get; } = Ui.Column();
    public HorizontalGroup Buttons { get; } = Ui.Row();
    public HorizontalGroup Stalls { get; } = Ui.Row();

    /// <summary>The lists of quests, where there is no road.</summary>
    public VerticalGroup Boards { get; } = Ui.Column();

    public void SetNextWait(bool isShown) => _nextWaitObject.Object.Active = isShown;

    public void SetNextCall(bool isShown) => _nextCall.Object.Active = isShown;
}
