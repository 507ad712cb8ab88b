using System.Numerics;
using SkiaSharp;
using Tarvo.Core;
using Tarvo.Presenter.Home;

namespace Tarvo.View.Home;

/// <summary>
/// What lies behind the home screen's buttons: the background and the seals on it, which the player drags together. It stands in the
/// world, where 100 units of the interface are one.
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
        // The ground takes the drags; nothing of it can be seen.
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
