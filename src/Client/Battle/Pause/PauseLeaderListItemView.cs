/*
 * Shows an ability's name and description at once, and its icon when the texture has loaded.
 */
namespace Tarvo.View.Battle;

public sealed class PauseLeaderListItemView : PauseListItemView
{
    readonly Image _icon = new Image { TakesHits = false, Enabled = false }.Sized(IconSize, IconSize);

    public PauseLeaderListItemView() => Lay(_icon.Wide(IconSize).High(IconSize));

    public void UpdateItem(PassiveAbilityMaster master, int index)
    {
        UpdateItem(index);
        (_title.Text, _detail.Text) = (master.Name, master.Description);
        LoadIcon(master.IconName, index).Forget();
    }

    /// <summary>
    /// If nothing is loaded, the icon stays as it was: switched off in a new row, or with its
    /// earlier picture in a reused one.
    /// </summary>
    async Task LoadIcon(string iconName, int index)
    {
        // The row may show another ability by the time the icon is loaded.
        if (await LoadTextureAsset(iconName) is { } sprite && index == Index)
            (_icon.Sprite, _icon.Enabled) = (sprite, true);
    }
}
