using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The large ways into the game, in the menu of all screens.</summary>
public sealed class MenuMainButtonsView : BaseView
{
    public const float Width = 340;
    const float ButtonHeight = 84;
    const float Gap = 14;

    readonly CustomButton _questButton = Ui.Primary("クエスト", Sign.Flag, 46).Sized(Width, 116);
    readonly Image _eventImage = new();
    readonly CustomButton _currentEventButton;
    readonly VerticalGroup _subButtonsRoot = Ui.Column();
    int _count;

    public MenuMainButtonsView()
    {
        _eventImage.Sized(Width, 116);
        _currentEventButton = Ui.Touchable(_eventImage, CustomButton.SE_TYPE.DECIDE).Named("CurrentEvent").Hidden();
        var column = Ui.Column(_questButton, _currentEventButton, _subButtonsRoot.Fit());
        foreach (var group in (VerticalGroup[])[column, _subButtonsRoot])
            (group.Spacing, group.Align) = (Gap, LayoutAlign.UpperCenter);
        column.Place.Stretch();
        this.Put(column);
    }

    public Observable<Unit> QuestButtonObservable => _questButton.Clicked;
    public Observable<Unit> CurrentEventButtonObservable => _currentEventButton.Clicked;

    public void Initialize(bool isEnable) => _questButton.Interactable = isEnable;

    public async Task ShowEventButton(string assetName, bool isEnable)
    {
        _currentEventButton.Interactable = isEnable;
        await SetImage(_eventImage, assetName);
        _currentEventButton.Object.Active = true;
    }

    public void ChangeCurrentEventButtonSE(AudioClip audioClip) => _currentEventButton.SetNextSe(audioClip);

    public CustomButton AddSubButton(string label, string sign, bool isGold)
    {
        var button = (isGold ? Ui.Gold(label, sign) : Ui.Secondary(label, sign)).Sized(Width, ButtonHeight);
        _subButtonsRoot.Put(button);
        _count++;
        return button;
    }

    /// <summary>What its buttons take up, an event's included.</summary>
    public float ContentHeight => 2 * (116 + Gap) + _count * (ButtonHeight + Gap);

    public void Clear()
    {
        _subButtonsRoot.Object.DestroyChildren();
        _count = 0;
    }
}
