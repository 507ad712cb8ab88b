using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>The usual line-up. A first tap brings the packets into line, a second one ends the stage.</summary>
public sealed class GachaResult_02DravelsPresenter : LineUpPresenter<GachaResult_02DravelsView>
{
    protected override float PauseDurationOnPromotion => 3;

    protected override void OnEnabled() => Begin();

    protected override void SkipDirector()
    {
        if (_view.DirectorTime <= LineUpStage.Lined)
            _view.Skip(LineUpStage.Lined);
        else
            SkipAll();
    }
}
