using System.Numerics;
using SkiaSharp;
using Tarvo.Core;
using Tarvo.Presenter.Home;

namespace Tarvo.View.Home;

/// <summary>
/// The scene behind the home screen's buttons: the background and the seals on it, which the player drags together. It is in world space,
/// where one unit is 100 units of the UI.
/// </summary>
public sealed class HomeWorld : Component
{
    public const float UnitsPerWorld = 100;

    public HomeWorld()
    {
        var drag = new Drag();
        var moving = new HomeDragMovingView(drag);
        moving.Put(new HomeBGPresenter(drag), new HomeSealsPresenter());
        Object.Add(new Canvas { Mode = CanvasMode.World });
        // An invisible image takes the drags.
        Object.Add(new Image { Color = SKColors.Transparent });
        Object.Add(drag);
        Place.LocalScale = new Vector3(1 / UnitsPerWorld);
        this.Put(moving);
    }

    protected override void OnEnabled()
    {
        Stage.Current.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled() => Stage.Current.Screen.Resized -= Fit;

    void Fit() => Place.Size = Stage.Current.Screen.Size;
}
