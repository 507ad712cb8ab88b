/*
 * Stacks a replaceable land under a shade that is clear in the middle and darker outwards. The
 * land starts as a plain desk and is replaced by a loaded prefab in SetLand or by a picture in
 * SetBGImage, while the shade stays on top.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>The background of a contest, darker towards the edges to highlight the opponent.</summary>
public sealed class ContestBackdropView : BaseView
{
    readonly SceneObject _land = Ui.Layer("Land", Ui.Desk());

    public ContestBackdropView()
    {
        var shade = new Sticker(
            "contest shade",
            static (c, r) =>
                c.DrawRect(
                    r,
                    Ink.Glow(new(r.MidX, r.MidY), r.Width * .6f, SKColors.Transparent, Palette.Night.Fade(.1f), Palette.Night.Fade(.6f))
                ),
            0
        );
        this.Put(_land, shade.Placed(static p => p.Stretch())).Place.Stretch();
    }

    public async Task SetLand(string assetName)
    {
        // The old land is cleared only after a successful load, so an empty name or a failure
        // keeps it. IsGone is checked after the wait, since the view may have gone in the
        // meantime.
        if (assetName.Length == 0 || await LoadPrefabAsset(assetName, Gone) is not { } template || IsGone)
            return;
        _land.DestroyAllChildren();
        vInstantiate(template, _land).Place.Stretch();
    }

    public void SetBGImage(string topBgName)
    {
        var picture = new Image { TakesHits = false };
        _land.DestroyAllChildren();
        _land.Put(picture.Placed(static p => p.Stretch()));
        SetImage(picture, topBgName).Forget();
    }
}
