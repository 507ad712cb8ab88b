using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class OnlyItemRewardDialogView : DialogView
{
    const int Columns = 5;
    const float CellWidth = 196;

    static readonly ObjectTemplate _itemIconPrefab = ObjectTemplate.Of<ItemIconPresenter>();

    readonly Label _subTitle = Ui.Text(Type.Heading);
    readonly VerticalGroup _itemsParent = Ui.Column();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly Panel _panel;
    HorizontalGroup? _row;
    int _count;

    public OnlyItemRewardDialogView() => Body(_panel = Ui.Dialog("", 1160, _subTitle, _itemsParent, Ui.Buttons(_closeButton)));

    public Observable<Unit> OnClickCloseButton => _closeButton.Clicked;

    /// <summary>Adds an item above its name. The items appear one after the other.</summary>
    /// <param name="isAlone">Whether it is the only item, which is shown large.</param>
    public ItemIconPresenter AddItemIcon(string name, bool isAlone)
    {
        if (_row is null || _count % Columns == 0)
            _itemsParent.Put(_row = Ui.Row().Gap(8));
        var size = isAlone ? 220 : 150;
        var frame = new LayoutElement().Wide(size).High(size);
        var icon = vInstantiate(_itemIconPrefab, frame.Object).Get<ItemIconPresenter>()!;
        icon.Place.Sized(size, size);
        var label = isAlone ? Ui.Text(Type.Question, name).Wide(CellWidth * 3) : Ui.Text(Type.Note, name).Wide(CellWidth);
        _row.Put(Ui.Column(frame, label).Gap(12));
        frame.Fall(.1f + .035f * _count++);
        return icon;
    }

    public void SetTitle(string title) => _panel.Title = title;

    public void SetSubTitle(string subTitle) => _subTitle.Text = subTitle;
}
