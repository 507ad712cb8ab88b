using Tarvo.Presenter;
using Tarvo.Shared;
using static Tarvo.View.QuestList.ButtonPosition;

namespace Tarvo.View.QuestList;

/// <summary>Up to three large pictures side by side, and below them the button to events that have just ended.</summary>
public sealed class PickUpContentsView : BaseView
{
    const int Most = 3;

    /// <summary>Below the middle of one picture, and below the right edge of two or three.</summary>
    static readonly float[] _beforeEventButtonX = [-766, -57, 0];

    readonly HorizontalGroup _buttons = Ui.Row().Gap(38);
    readonly CustomButton _beforeEventButton = Ui.Quiet("終わったイベント", size: 24);

    public PickUpContentsView()
    {
        _beforeEventButton.Marked(new BadgePresenter(BadgePresenter.BadgeType.Quest_BeforeEventButton));
        this.Put(_buttons.Placed(static p => p.Stretch()), _beforeEventButton.Placed(static p => p.Pin(1, 0).Sized(260, 64)).Hidden());
    }

    public Observable<Unit> BeforeEventButtonObservable => _beforeEventButton.Clicked;

    public void Initialize(bool isBeforeEvent)
    {
        _buttons.Object.DestroyAllChildren();
        _beforeEventButton.Object.Active = isBeforeEvent;
        _buttons.Place.OffsetMin = new(0, isBeforeEvent ? 92 : 24);
    }

    /// <returns>Null when there is no more room.</returns>
    public T? CreateButton<T>()
        where T : Component, new()
    {
        if (_buttons.Object.Children.Count < Most)
            return ObjectTemplate.Of<T>().Copy<T>(_buttons.Object);
        Log.Info("ボタンの生成に失敗しました:4つ以上のピックアップコンテンツは表示できません");
        return null;
    }

    public void CheckButtonCount()
    {
        var buttons = _buttons.Object.Children;
        if (buttons.Count == 0)
            Log.Error("ピックアップコンテンツがありません");
        PositionKind[] places = buttons.Count switch
        {
            1 => [PositionKind.Center],
            2 => [PositionKind.Left, PositionKind.Right],
            _ => [PositionKind.Left, PositionKind.Center, PositionKind.Right],
        };
        _beforeEventButton.Place.AnchoredPosition = new(_beforeEventButtonX[places.Length - 1], 0);
        foreach (var (button, place) in buttons.Zip(places))
            button.Get<PickUpContentView>()!.SetPosition(place, (ButtonQuantity)(buttons.Count - 1));
    }
}
