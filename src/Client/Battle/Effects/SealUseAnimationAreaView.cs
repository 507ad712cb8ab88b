/*
 * Copies the stamp template under this object and scatters the copies a little, so that seals on
 * the same unit seldom cover each other exactly; the caller sets each copy up and destroys it.
 */
using System.Numerics;
using Tarvo.Presenter.Battle;

namespace Tarvo.View.Battle;

/// <summary>Creates the seals that land on a unit, at random positions and angles.</summary>
public sealed class SealUseAnimationAreaView : BaseView
{
    const float MinAngle = -14;
    const float MaxAngle = 14;

    static readonly ObjectTemplate _sealUseAnimationObject = ObjectTemplate.Of<SealUseAnimationPresenter>();
    static readonly Vector2 _minGeneratePosition = new(-34, -40);
    static readonly Vector2 _maxGeneratePosition = new(34, 10);

    public SealUseAnimationPresenter CreateSealUseAnimation()
    {
        var (animation, random) = (_sealUseAnimationObject.Copy<SealUseAnimationPresenter>(Object), Stage.Current.Random);
        // x and y have separate random factors. With 0.5 for both, the seal lands at (0, -15), the
        // middle of the area.
        animation.Place.AnchoredPosition = Vector2.Lerp(
            _minGeneratePosition,
            _maxGeneratePosition,
            new Vector2(random.NextSingle(), random.NextSingle())
        );
        animation.Place.LocalRotation = new(0, 0, float.Lerp(MinAngle, MaxAngle, random.NextSingle()));
        return animation;
    }
}
