using Mirel.Engine;
using Tarvo.Data.Master;
using Position = Tarvo.Data.Master.HomeButtonMaster.HOME_BUTTON_POSITION_ENUM;

namespace Tarvo.View.Home;

/// <summary>The four places of the home screen that are kept free for buttons of a while.</summary>
public sealed class LimitedTimeButtonsView : BaseView
{
    readonly Dictionary<Position, SceneObject> _areas;

    /// <param name="leftArea">Stands in a column of other buttons, which may come and go.</param>
    public LimitedTimeButtonsView(SceneObject leftArea)
    {
        Place.Stretch();
        var (top, right, bottom) = (Row(LayoutAlign.MiddleRight), Row(LayoutAlign.MiddleRight), Row(LayoutAlign.MiddleLeft));
        this.Put(
            top.OnScreen(1488, 300, 400, 116, LayoutAlign.UpperRight),
            right.OnScreen(1488, 456, 400, 116, LayoutAlign.LowerRight),
            bottom.OnScreen(330, 808, 560, 116, LayoutAlign.LowerLeft)
        );
        _areas = new()
        {
            [Position.Top] = top,
            [Position.Left] = leftArea,
            [Position.Right] = right,
            [Position.Bottom] = bottom,
        };

        static HorizontalGroup Row(LayoutAlign align) => Ui.Row().Gap(16).Aligned(align);
    }

    public async Task<SceneObject?> CreateButton(HomeButtonMaster master)
    {
        if (!_areas.TryGetValue(master.PositionKind, out var area))
            return null;
        if (await LoadPrefabAsset(master.AssetName, Gone) is { } template)
            return vInstantiate(template, area);
        Log.Error($"HomeButton の Asset が見つかりません。[{master.AssetName}.prefab]");
        return null;
    }
}
