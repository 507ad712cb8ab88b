using Mirel.Engine;
using R3;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The saved formations below each other.</summary>
public sealed class PresetDialogView : DialogView
{
    static readonly ObjectTemplate _itemTemplate = ObjectTemplate.Of<PresetItemPresenter>();

    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly Label _recordNumText = Ui.Text(Type.Heading, align: TextAlign.MiddleRight);
    readonly VerticalGroup _listRoot = Ui.Column().Named("Presets");
    readonly CustomScrollRect _scroll;
    readonly CustomToggle _partyPresetToggle = Ui.Tab("パーティ");
    readonly CustomToggle _deckPresetToggle = Ui.Tab("シールデッキ");
    readonly DeckListPresenter _deckList = new(canApply: true);

    public PresetDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        (_listRoot.Align, _listRoot.Spacing, _listRoot.Padding) = (LayoutAlign.UpperCenter, 18, new Padding(0, 0, 14, 20));
        _scroll = Ui.Scroll(_listRoot);
        _scroll.Place.Stretch(48, 176, 64, 116);
        _deckList.Place.Stretch(48, 176, 44, 56);
        var tabs = Ui.Tabs(_partyPresetToggle, _deckPresetToggle);
        var buttons = Ui.Buttons(_closeButton);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        Body(
            Ui.Panel("プリセット", tabs.Spot(56, 48, 560, 62), _recordNumText.Spot(1200, 54, 240, 50), _scroll, _deckList.Hidden(), buttons)
                .Sized(1512, 960)
        );
    }

    public Observable<bool> PartyPresetToggleObservable => _partyPresetToggle.Changed;

    public void ShowList(bool isParty)
    {
        _scroll.Object.Active = _recordNumText.Object.Active = isParty;
        _deckList.Object.Active = !isParty;
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void SetRecordNum(int recordNum, int limitNum) => _recordNumText.Text = $"{recordNum}/{limitNum}";

    public PresetItemPresenter CreatePresetItem() => vInstantiate(_itemTemplate, _listRoot).Get<PresetItemPresenter>()!;

    public void ShowNoPresets() =>
        _listRoot.Put(Ui.Empty("「保存」すると、いまの編成を ここから よびだせます").Wide(PresetItemView.Width).High(380));

    public void ClearPresetItems() => _listRoot.Object.DestroyChildren();

    /// <param name="pos">1 is the top.</param>
    public void SetScrollPos(float pos) => _scroll.NormalizedPosition = new(0, pos);
}
