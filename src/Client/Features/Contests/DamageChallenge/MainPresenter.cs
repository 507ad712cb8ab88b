/*
 * Puts the quest's boss on screen as a figure and answers each tap with a sound and, if the figure
 * is idle, a random reaction. Without a quest no figure is loaded.
 */
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter.DamageRanking;

/// <summary>Shows the boss, which reacts to taps.</summary>
public sealed class MainPresenter : BasePresenter
{
    static readonly string[] _reactions = ["attack", "magic", "damage", "map_clear", "area_liberation"];

    [Inject]
    readonly Model.DamageRanking.SceneModel _sceneModel;

    readonly ContestFigureView _view = new(460);

    public MainPresenter() => _view.Object.Add(this);

    protected override void OnStarted()
    {
        if (_sceneModel.QuestMaster is { } quest)
            _view.CreateSD(quest.SDName).Forget();
        _view.OnPointerUpAsObservable.Subscribe(_ => React()).AddTo(this);
    }

    void React()
    {
        this.PlaySound("select").Forget();
        // A tap during a reaction only makes the sound, so that the running animation is not cut
        // off.
        if (_view.IsWaiting)
            _view.PlayOnce(_reactions[Stage.Current.Random.Next(_reactions.Length)]);
    }
}
