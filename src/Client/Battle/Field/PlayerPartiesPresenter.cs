using Mirel.Engine;
using Tarvo.Model.Battle;
using Tarvo.Shared;

namespace Tarvo.Presenter.Battle;

/// <summary>The player's whole side. Every step is taken by all parties at once.</summary>
public sealed class PlayerPartiesPresenter : BasePresenter, IPlayerPartiesStage
{
    const int PlayerSide = 1;

    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    readonly AbilityAnimationPresenter _abilityAnimationPresenter = new(AbilityAnimationPresenter.KIND.ALL);
    readonly SceneObject _battlePartiesViewGO;
    readonly Canvas _canvas = new();
    List<PlayerPartyPresenter> _playerPartyPresenters = [];

    /// <param name="parties">Holds the parties.</param>
    public PlayerPartiesPresenter(SceneObject parties)
    {
        _battlePartiesViewGO = parties;
        _abilityAnimationPresenter.Place.At(480, 420);
        this.With(_canvas).Put(_battlePartiesViewGO, _abilityAnimationPresenter);
    }

    public void Initialize()
    {
        _playerPartyPresenters = _battlePartiesViewGO.GetAllInChildren<PlayerPartyPresenter>();
        var isAlone = _playerPartyModel.Units.All(static unit => unit.PartyIndex == PlayerPartyModel.PARTY_INDEX.MAIN);
        _playerPartyPresenters.ForEach(party => party.Initialize(isAlone));
        _abilityAnimationPresenter.Initialize(PlayerSide, isPlayer: true);
    }

    Task All(Func<PlayerPartyPresenter, Task> step) => Task.WhenAll(_playerPartyPresenters.ConvertAll(party => step(party)));

    public Task InAnimation() => All(static party => party.InAnimation());

    public Task PassiveAnimation() => All(static party => party.PassiveAnimation());

    public Task OutAnimation() => All(static party => party.OutAnimation());

    public Task MotionPlaying() => All(static party => party.MotionPlaying());

    public void PlayWinMotion() => _playerPartyPresenters.ForEach(static party => party.PlayWinMotion());

    public void SpecialEnd() => _playerPartyPresenters.ForEach(static party => party.SpecialEnd());

    public void SetCanvasesActive(bool active) => _playerPartyPresenters.ForEach(party => party.SetCanvasesActive(active));

    public void ResultOutAnimation() => _playerPartyPresenters.ForEach(static party => party.ResultOutAnimation());

    /// <summary>The winners come before the result, and stand behind whatever opens over it.</summary>
    public void ResultMoveAnimation()
    {
        _canvas.OverridesSorting = true;
        _playerPartyPresenters.ForEach(static party => party.ResultMoveAnimation());
    }

    protected override void OnFrame()
    {
        if (_canvas.OverridesSorting)
            _canvas.SortingOrder = _dialogManager.AllDisplayDialogs.All(static dialog =>
                dialog.GetInChildren<IBattleResultPage>() is not null
            )
                ? Layers.Dialogs + 1
                : Layers.Screen;
    }
}
