using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemBoxConfirmationDialogView : DialogView
{
    readonly Label _message = Ui.Text(Type.Body);
    readonly Label _beforeAfterText = Ui.Text(Type.Small with { Color = Palette.Quiet });
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(12);
    readonly CustomToggle _noShowToggle = Ui.Check("つぎから たずねない");
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("あける");

    public ItemBoxConfirmationDialogView()
    {
        this.DarkenBelow();
        _infiniteScroll.Place.Stretch(60, 244, 76, 232);
        _noShowToggle.Place.Pin(.5f, 0).Sized(440, 56).At(0, 176);
        Body(
            Ui.Dialog("確認", 960, 860, Ui.Buttons(_cancelButton, _decideButton))
                .Put(_message.Spot(60, 60, 840, 112), _beforeAfterText.Spot(60, 176, 840, 44), _infiniteScroll, _noShowToggle)
        );
    }

    public bool IsNoShow => _noShowToggle.IsOn;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    public void Initialize(int owned, int count, string boxName, IReadOnlyList<ItemBoxRewardItemViewData> contents)
    {
        _message.Text = $"{boxName}を以下アイテムに交換します\nよろしいでしょうか？";
        _beforeAfterText.Text = $"持っている数　{owned:N0} → {owned - count:N0}";
        _infiniteScroll.Fill(ObjectTemplate.Of<ItemBoxMiniItemPresenter>());
        _infiniteScroll.UpdateItemData(contents);
    }
}
