using System.Numerics;
using Tarvo.Art;

namespace Tarvo.View.Home;

/// <summary>
/// A background of the home screen: a landscape larger than any window, so that it can be dragged, with drifting clouds. Its corners are
/// marked, so that they can be kept off the screen.
/// </summary>
public sealed class HomeScenery : Component
{
    /// <summary>How much wider than the window the landscape is.</summary>
    const float Room = 480;

    static readonly (float X, float Y, float Width, float Speed)[] _clouds =
    [
        (.1f, .2f, 380, 9),
        (.46f, .27f, 260, 6),
        (.82f, .16f, 320, 12),
    ];

    readonly Sticker[] _sky;
    readonly float[] _at = new float[_clouds.Length];

    public HomeScenery(Land land, int seed)
    {
        _sky =
        [
            .. _clouds
                .Where(_ => land.HasOpenSky)
                .Select(cloud =>
                    new Sticker((land, "cloud"), (c, r) => Landscapes.Cloud(c, r, land), 8).Sized(cloud.Width, cloud.Width * .3f)
                ),
        ];
        var anchor = new SceneObject("Anchor").Put(Corner("LB", 0), Corner("RT", 1));
        anchor.Place.Stretch();
        // Clouds pass behind everything on the ground.
        if (_sky.Length > 0)
            this.Put(Picture(LandParts.Sky | LandParts.Clouds))
                .Put([.. _sky.Select(static cloud => cloud.Object)])
                .Put(Picture(LandParts.Ground));
        else
            this.Put(Picture(LandParts.All));
        this.Put(anchor).Named("Scenery");
        for (var i = 0; i < _sky.Length; i++)
            _sky[i].Place.AnchorMin = _sky[i].Place.AnchorMax = new(0, 1 - _clouds[i].Y);

        Sticker Picture(LandParts parts) => Ui.Backdrop(land, seed, .645f, .625f, .55f, parts);
    }

    static SceneObject Corner(string name, float side)
    {
        var corner = new SceneObject(name);
        corner.Place.Pin(side, side);
        return corner;
    }

    protected override void OnCreated()
    {
        Fit();
        for (var i = 0; i < _at.Length; i++)
            _at[i] = _clouds[i].X * Place.Size.X;
        Drift();
    }

    protected override void OnEnabled() => Stage.Current.Screen.Resized += Fit;

    protected override void OnDisabled() => Stage.Current.Screen.Resized -= Fit;

    void Fit()
    {
        var screen = Stage.Current.Screen;
        Place.Size = new(screen.Width + Room, screen.Height + Room * .6f);
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < _at.Length; i++)
            _at[i] += _clouds[i].Speed * Time.Delta;
        Drift();
    }

    /// <summary>Moves the clouds by whole pixels only: in between, nothing has to be redrawn.</summary>
    void Drift()
    {
        var pixel = 1 / Stage.Current.Screen.PixelsPerUnit;
        for (var i = 0; i < _sky.Length; i++)
        {
            var width = _clouds[i].Width;
            var x = _at[i] % (Place.Size.X + width * 2) - width;
            _sky[i].Place.AnchoredPosition = new Vector2(MathF.Round(x / pixel) * pixel, 0);
        }
    }
}
