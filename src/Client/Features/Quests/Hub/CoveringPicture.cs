namespace Tarvo.View.QuestList;

/// <summary>Covers its parent with a picture template, whatever the shapes of the two. The parent clips the rest.</summary>
sealed class CoveringPicture : BaseView
{
    SceneObject? _picture;

    public CoveringPicture()
    {
        Place.Stretch();
        Place.Resized += Fit;
    }

    public async Task Show(string assetName)
    {
        if (await LoadPrefabAsset(assetName) is not { } template || IsGone)
            return;
        _picture = vInstantiate(template, Object);
        Fit();
    }

    void Fit()
    {
        if (_picture?.Place.Size is not { X: > 0, Y: > 0 } own)
            return;
        var scale = Math.Max(Place.Size.X / own.X, Place.Size.Y / own.Y);
        _picture.Place.LocalScale = new(scale, scale, 1);
    }
}
