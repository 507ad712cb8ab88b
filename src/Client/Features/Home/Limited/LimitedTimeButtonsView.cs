using Position = Tarvo.Data.Master.HomeButtonMaster.HOME_BUTTON_POSITION_ENUM;

namespace Tarvo.View.Home;

/// <summary>The four places of the home screen for limited-time buttons. Those without a button are hidden.</summary>
public sealed class LimitedTimeButtonsView : BaseView
{
    readonly Dictionary<Position, SceneObject> _areas;

    /// <param name="leftArea">A column that also has other buttons, which may appear and disappear.</param>
    public LimitedTimeButtonsView(SceneObject leftArea)
    {
        Place.Stretch();
        var (top, right, bottom) = (ButtonRail.Row(.5f), ButtonRail.Column(), ButtonRail.Row(.5f));
        this.Put(
            top.OnScreen(800, 28, ButtonRail.Width, 0, LayoutAlign.UpperCenter).Hidden(),
            right.OnScreen(1176, 124, ButtonRail.Width, 0, LayoutAlign.UpperRight).Hidden(),
            bottom.OnScreen(964, 796, ButtonRail.Width, 0, LayoutAlign.LowerCenter).Hidden()
        );
        _areas = new()
        {
            [Position.Top] = top,
            [Position.Left] = leftArea,
            [Position.Right] = right,
            [Position.Bottom] = bottom,
        };
    }

    public async Task<SceneObject?> CreateButton(HomeButtonMaster master)
    {
        if (!_areas.TryGetValue(master.PositionKind, out var area))
            return null;
        if (await LoadPrefabAsset(master.AssetName, Gone) is { } template)
        {
            area.Active = true;
            return vInstantiate(template, area);
        }
        // If the player has already left, the load was cancelled, which is no error.
        if (!IsGone)
            Log.Error($"HomeButton の Asset が見つかりません。[{master.AssetName}.prefab]");
        return null;
    }
}
