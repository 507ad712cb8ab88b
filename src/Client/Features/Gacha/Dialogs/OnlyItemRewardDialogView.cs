using Mirel.Engine;
using R3;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class OnlyItemRewardDialogView : DialogView
{
    static readonly ObjectTemplate _itemIconPrefab = ObjectTemplate.Of<ItemIconPresenter>();

    readonly Label _subTitle = Ui.Text(Type.Heading);
    readonly GridGroup _itemsParent = Ui.Grid(5, ItemIconView.Size, ItemIconView.Size, 28);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly Panel _panel;

    public OnlyItemRewardDialogView()
    {
        _itemsParent.Align = LayoutAlign.MiddleCenter;
        _panel = Ui.Dialog("", 960, 640, Ui.Buttons(_closeButton))
            .Put(_subTitle.Spot(80, 64, 800, 48), _itemsParent.Spot(80, 130, 800, 310));
        Body(_panel);
    }

    public Observable<Unit> OnClickCloseButton => _closeButton.Clicked;

    public ItemIconPresenter AddItemIcon() => vInstantiate(_itemIconPrefab, _itemsParent.Object).Get<ItemIconPresenter>()!;

    public void SetTitle(string title) => _panel.Title = title;

    public void SetSubTitle(string subTitle) => _subTitle.Text = subTitle;
}
