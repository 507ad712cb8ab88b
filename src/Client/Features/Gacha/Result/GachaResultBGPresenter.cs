using Mirel.Engine;
using Tarvo.Art;

namespace Tarvo.Presenter.Gacha;

/// <summary>A night sky, unless the gacha brings its own background.</summary>
public sealed class GachaResultBGPresenter : BasePresenter
{
    readonly Sticker _defaultBG = Ui.Backdrop(Land.Night, 17, .89f, .86f, .6f);

    public GachaResultBGPresenter()
    {
        Place.Stretch();
        this.Put(_defaultBG);
    }

    public void SetUpBG(ObjectTemplate? bgPrefab)
    {
        if (bgPrefab is null)
            return;
        _defaultBG.Object.Active = false;
        bgPrefab.Copy(Object);
    }
}
