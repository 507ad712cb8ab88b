/*
 * Shows one buff as a row with its icon and name, and is reused through the pool in
 * BuffDetailView, so Initialize must overwrite whatever the last buff left.
 */
namespace Tarvo.View.Battle;

public sealed class BuffDetailCellView : BaseView
{
    const float Height = 52;

    readonly BuffIconView _buffIconView = new(Height);
    readonly Label _buffNameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);

    public BuffDetailCellView() =>
        this.Put(Ui.Row(_buffIconView, _buffNameText.Grow()).Gap(20).Placed(static p => p.Stretch())).Sized(384, Height);

    public BuffMaster? BuffMaster { get; private set; }
    public int StackCount { get; private set; }

    public void Initialize(BuffMaster buffMaster, int stackCount)
    {
        (BuffMaster, StackCount) = (buffMaster, stackCount);
        // The icon may have to be loaded first. The row doesn't wait for it, so the name appears
        // at once.
        _buffIconView.Initialize(new BuffViewData(buffMaster), stackCount).Forget();
        _buffNameText.Text = buffMaster.Name;
    }
}
