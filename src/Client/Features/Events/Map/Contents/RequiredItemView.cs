namespace Tarvo.View.EventMap;

/// <summary>How many the player has of the item that a sign's shop or quest costs. Empty until an item is set.</summary>
public sealed class RequiredItemView : BaseView
{
    readonly Image _icon = new() { TakesHits = false };
    readonly Label _haveCountLabel = Ui.Text(Type.Small);
    readonly HorizontalGroup _line;

    public RequiredItemView()
    {
        // Without this word, the number would look like a price.
        _line = Ui.Row(_icon.Wide(32).High(32), Ui.Text(Type.Note, "所持"), _haveCountLabel).Gap(4);
        this.Put(_line.Placed(static p => p.Stretch()).Hidden()).Sized(168, 36);
    }

    public void SetData(ItemMaster itemMaster, int haveCount)
    {
        _line.Object.Active = true;
        SetImage(_icon, itemMaster.AlphaAssetName).Forget();
        UpdateData(haveCount);
    }

    public void UpdateData(int haveCount) => _haveCountLabel.Text = $"{haveCount:N0}";
}
