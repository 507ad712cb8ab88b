using Mirel.Engine;

namespace Tarvo.View.Gacha;

public sealed class GachaIntroductionView : BaseView
{
    readonly Image _introductionImage = new() { TakesHits = false };
    readonly Image _subAssetImage = new() { TakesHits = false };
    readonly SceneObject _introduction;

    public GachaIntroductionView()
    {
        Place.Stretch();
        _subAssetImage.Place.Stretch();
        // The heroes' portraits are wider than the frame; they stand in its middle.
        _introductionImage.Place.Sized(630, 210);
        _introduction = Ui.Window(26, _introductionImage).Spot(44, 244, 480, 210).Object;
        _introduction.Active = false;
        this.Put(Ui.Window(40, _subAssetImage, _introduction).OnScreen(410, 152, 1478, 632));
    }

    /// <param name="assetName">Empty when nobody is featured.</param>
    public void SetIntroduction(string assetName)
    {
        _introduction.Active = assetName.Length > 0;
        if (assetName.Length > 0)
            SetImage(_introductionImage, assetName).Forget();
    }

    public void SetSubAsset(string subAssetName)
    {
        _subAssetImage.Object.Active = subAssetName.Length > 0;
        if (subAssetName.Length > 0)
            SetImage(_subAssetImage, subAssetName).Forget();
    }
}
