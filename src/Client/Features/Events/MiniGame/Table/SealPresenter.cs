/*
 * Connects a seal's SealView with the table and creates the effects on it. Initialize with a slot
 * index is for the hand, since it also sets up the hover and the index that a press sends; the
 * short form just loads the pictures. Loading is not awaited here, so these methods can return
 * before the picture has changed.
 */
using Tarvo.Data.MiniGame;
using Tarvo.View.MiniGame;

namespace Tarvo.Presenter.MiniGame;

/// <summary>A seal in the hand or on the field, with the effects that float up from it.</summary>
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
        // Zero or a negative count creates no effect.
        if (effectedCount >= 1)
            Create<HeadCountEffectPresenter>().Initialize(effectedCount);
    }

    public FloatEffectPresenter CreateFloatEffect() => Create<FloatEffectPresenter>();

    public FloatScoreTextPresenter CreateFloatScoreText() => Create<FloatScoreTextPresenter>();

    T Create<T>()
        where T : FloatingPresenter, new() => ObjectTemplate.Of<T>().Copy<T>(Object);
}
