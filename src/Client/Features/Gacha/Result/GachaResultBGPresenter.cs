/*
 * Builds the theatre at once and keeps it unless SetUpBG gets a template; then the theatre is
 * hidden and a copy of the template is made instead.
 */
using Tarvo.Shared;

namespace Tarvo.Presenter.Gacha;

/// <summary>The theatre, unless the gacha brings its own background.</summary>
public sealed class GachaResultBGPresenter : BasePresenter
{
    readonly SceneObject _defaultBG = GachaTheatre.Make();

    public GachaResultBGPresenter()
    {
        Place.Stretch();
        this.Put(_defaultBG);
    }

    public void SetUpBG(ObjectTemplate? bgPrefab)
    {
        if (bgPrefab is null)
            return;
        _defaultBG.Active = false;
        bgPrefab.Copy(Object);
    }
}
