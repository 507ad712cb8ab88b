/*
 * Runs the box stage. InitializeAsync gets the box, fills it and subscribes; the box plays once
 * the model reaches OpenBox. When its timeline stops, AlignDravels follows, while a full skip goes
 * straight to GetItem. Subscriptions are made in InitializeAsync alone, so a stage that was
 * disabled needs another call.
 */
using Tarvo.Core;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.Gacha;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Presenter.Gacha;

/// <summary>The first stage: a box that opens.</summary>
public sealed class GachaResult_01OpenBoxPresenter : BasePresenter
{
    /// <summary>The suffix in the name of a box that is rarely seen.</summary>
    public const string Special = "_Special";

    [Inject]
    readonly GachaResultSceneModel _model;

    [Inject]
    readonly WaitClickModel _waitClickModel;

    readonly GachaResult_01OpenBoxView _view = new();
    readonly CompositeDisposable _disposable = [];
    SkipAreaAdapter? _skipAreaAdapter;

    public GachaResult_01OpenBoxPresenter() => _view.Object.Add(this);

    /// <exception cref="InvalidOperationException">There is no such box.</exception>
    public async Task InitializeAsync(ObjectTemplate? variantPrefab)
    {
        var name = GachaMaster.DefaultGachaAssetName;
        if (variantPrefab is not null && _model.GachaLotConfirmDialogData?.GachaMaster is { } gacha)
            name = gacha.EffectAssetName;
        if (_model.DecisionSpecialBox)
            name += Special;
        // A given variant is used as it is. Without one the default asset is loaded, with the
        // suffix added for a special box.
        var template = variantPrefab ?? await _view.LoadPrefabAsset(name) ?? throw new InvalidOperationException($"{name} is missing.");
        _waitClickModel.Reset();
        // The box has to exist before the lines below: until then OnStoppedDirector is an empty
        // observable and the view has no slots to fill.
        _skipAreaAdapter = _view.CreateEffectPrefab(template, GachaResultSceneModel.SeAudioMixerGroup).Get<SkipAreaAdapter>();
        _view.ApplyPickItems(_model.GachaResultPicks);
        _disposable.Add(_view.OnStoppedDirector.Subscribe(_ => OnEndDirector()));
        _disposable.Add(_model.StateObservable.Where(static state => state == StateEnum.OpenBox).Subscribe(_ => _view.Play()));
        _disposable.Add(_model.InnerSkipObservable.Subscribe(_ => _skipAreaAdapter?.RequireSkip(GachaBox.InnerSkip)));
        _disposable.Add(_model.AllSkipObservable.Subscribe(_ => SkipAll()));
    }

    protected override void OnDisabled() => _disposable.Clear();

    void OnEndDirector()
    {
        // Unsubscribed before the box is hidden and the state changes, so that nothing sent out by
        // either comes back here.
        _disposable.Clear();
        _view.Clear();
        _model.SetState(StateEnum.AlignDravels);
    }

    void SkipAll()
    {
        _waitClickModel.ForceSkip();
        _disposable.Clear();
        _view.Clear();
        _model.SetState(StateEnum.GetItem);
    }
}
