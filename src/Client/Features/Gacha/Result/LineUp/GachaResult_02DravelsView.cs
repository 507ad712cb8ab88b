using Mirel.Engine;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>The packets drop in one after the other.</summary>
public sealed class GachaResult_02DravelsView : LineUpView
{
    public GachaResult_02DravelsView()
    {
        var stage = new LineUpStage(static (place, rest, way) => place.At(rest.X, rest.Y + 900 * (1 - Ease.OutCubic.At(way))));
        SetStage(stage.Director, stage.Packages);
        this.Put(stage.Director);
    }
}
