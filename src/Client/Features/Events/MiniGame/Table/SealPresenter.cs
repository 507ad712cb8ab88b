using System.Numerics;
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Data.MiniGame;
using Tarvo.View;
using Tarvo.View.MiniGame;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Presenter.MiniGame;

/// <summary>A seal in the hand or on the field, and what floats up from it.</summary>
public sealed class SealPresenter : BasePresenter
{
    readonly SealView _view = new();

    public SealPresenter() => _view.Object.Add(this);

    public Observable<int> SealFrontClickObservable => _view.SealFrontClickObservable;

    public void Initialize(SealMaster sealMaster, PickHeadData pickHeadData, int index) =>
        _view.Initialize(sealMaster, pickHeadData, index);

    public void Initialize(SealMaster sealMaster) => _view.SetAssets(sealMaster).Forget();

    public void UpdateSeal(SealMaster sealMaster, PickHeadData pickHeadData) => _view.UpdateSeal(sealMaster, pickHeadData).Forget();

    public void ShowHeadCountEffect(int effectedCount)
    {
        if (effectedCount >= 1)
            Float(
                Ui.Text(Type.Great with { Color = Palette.Gold }, $"{-effectedCount}").Sized(120, 70),
                "HeadCountFloating",
                new(100, 200)
            );
    }

    public void CreateFloatEffect(FloatEffectView effect) => Float(effect, "Floating", new(0, 20));

    public void CreateFloatScoreText(long score, SCORE_COLOR_TYPE colorType) =>
        Float(
            Ui.Text(MiniGameShareAssets.GetScoreFontPresets(colorType), $"+{score:N0}").Sized(340, 100),
            "ScoreTextFloating",
            new(-30, 150)
        );

    /// <summary>Pops up, rises and is gone.</summary>
    void Float(Component part, string state, Vector2 from)
    {
        var clip = new Clip(state, .7f)
            .Position("", new(0, from, Ease.OutCubic), new(.7f, from + new Vector2(0, 70)))
            .Scale("", (0, .6f), (.1f, 1.15f), (.2f, 1))
            .Alpha("", (.45f, 1), (.68f, 0));
        var animator = new Animator(AnimatorGraph.Of(new(state, clip, "Gone"), new("Gone"))) { Unscaled = true };
        animator.StateExited.Subscribe(_ => part.Object.Destroy()).AddTo(part);
        clip.Sample(part.With(new CanvasGroup { BlocksHits = false }).With(animator), 0);
        this.Put(part);
    }
}
