using Mirel.Engine;
using Tarvo.View.MainQuest;

namespace Tarvo.View.EventMap;

/// <summary>An event's land. Its counts stand at the left, small buttons along the top, stalls along the bottom.</summary>
public sealed class MapView : MainQuest.MapView
{
    readonly Label _nextWaitObject = Ui.Text(Type.OnPicture, "さいごのクエストを めざそう！");
    readonly Balloon _nextCall = Ui.Balloon("つぎへ！", 26);

    public MapView(MapGround ground)
        : base(ground)
    {
        _nextCall.Place.AnchorMin = _nextCall.Place.AnchorMax = new(1, .5f);
        _nextCall.Place.At(-104, 36);
        this.Put(
            Counts.Gap(16).Aligned(LayoutAlign.UpperCenter).OnScreen(32, 336, ContentView.CardWidth, 560),
            Buttons.Gap(8).Aligned(LayoutAlign.UpperLeft).OnScreen(520, 128, 1110, 120),
            Stalls.Gap(16).Aligned(LayoutAlign.LowerLeft).OnScreen(808, 900, 608, 148, LayoutAlign.LowerLeft),
            Boards.Gap(40).OnScreen(1000, 280, 780, 590, LayoutAlign.MiddleRight),
            _nextWaitObject.OnScreen(1300, 332, 460, 40, LayoutAlign.UpperRight).Hidden(),
            _nextCall.Bobbing().Hidden()
        );
    }

    public VerticalGroup Counts { get; } = Ui.Column();
    public HorizontalGroup Buttons { get; } = Ui.Row();
    public HorizontalGroup Stalls { get; } = Ui.Row();

    /// <summary>The lists of quests, where there is no road.</summary>
    public VerticalGroup Boards { get; } = Ui.Column();

    public void SetNextWait(bool isShown) => _nextWaitObject.Object.Active = isShown;

    public void SetNextCall(bool isShown) => _nextCall.Object.Active = isShown;
}
