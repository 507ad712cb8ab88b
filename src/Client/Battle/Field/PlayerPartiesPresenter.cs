/*
 * Drives the player's parties as one side. Initialize finds them below the given parent and lays
 * them out with one shared formation; before it, the list is empty and the other calls reach
 * nobody. Calls that return a task go through All and end with the slowest party. After the
 * battle, ResultOutAnimation keeps its task in _leaving, and ResultMoveAnimation waits for that
 * before it moves the whole side onto the result.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The player's whole side. Passes each call on to all parties at once.</summary>
public sealed class PlayerPartiesPresenter : BasePresenter, IPlayerPartiesStage
{
    const int PlayerSide = 1;

    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    readonly AbilityAnimationPresenter _abilityAnimationPresenter = new(AbilityAnimationPresenter.KIND.ALL);
    readonly SceneObject _battlePartiesViewGO;

    List<PlayerPartyPresenter> _playerPartyPresenters = [];
    /// <summary>
    /// Complete from the start, so that the move onto the result doesn't wait if ResultOutAnimation
    /// was never called.
    /// </summary>
    Task _leaving = Task.CompletedTask;

    /// <param name="parties">The parent of the parties.</param>
    public PlayerPartiesPresenter(SceneObject parties)
    {
        _battlePartiesViewGO = parties;
        _abilityAnimationPresenter.Place.LocalScale = AbilityAnimationPresenter.SideScale;
        this.Put(_battlePartiesViewGO, _abilityAnimationPresenter);
    }

    public void Initialize()
    {
        _playerPartyPresenters = _battlePartiesViewGO.GetAllInChildren<PlayerPartyPresenter>();
        // Made from the units of all parties, because a hero's place and scale depend on how many
        // others there are.
        var formation = new Formation(_playerPartyModel.Units);
        _playerPartyPresenters.ForEach(party => party.Initialize(formation));
        _abilityAnimationPresenter.Units = _battlePartiesViewGO.GetAllInChildren<PlayerUnitPresenter>();
        _abilityAnimationPresenter.Initialize(PlayerSide, isPlayer: true);
    }

    /// <summary>
    /// ConvertAll starts every party's step before the wait begins, so they run side by side.
    /// Without parties, the task is complete at once.
    /// </summary>
    Task All(Func<PlayerPartyPresenter, Task> step) => Task.WhenAll(_playerPartyPresenters.ConvertAll(party => step(party)));

    public Task InAnimation() => All(static party => party.InAnimation());

    public Task PassiveAnimation()
    {
        // If several leaders have the same sound, play it once.
        var heard = new HashSet<string>();
        // The parties start one after another, and each claims its sound before its first await.
        // So the first party in the list with a given sound gets it.
        return All(party => party.PassiveAnimation(heard));
    }

    public Task OutAnimation() => All(static party => party.OutAnimation());

    public Task MotionPlaying() => All(static party => party.MotionPlaying());

    public Task WaitDeadMotion() => All(static party => party.WaitDeadMotion());

    public void PlayWinMotion() => _playerPartyPresenters.ForEach(static party => party.PlayWinMotion());

    public void SpecialEnd() => _playerPartyPresenters.ForEach(static party => party.SpecialEnd());

    public void SetCanvasesActive(bool active) => _playerPartyPresenters.ForEach(party => party.SetCanvasesActive(active));

    public void ResultOutAnimation() => (_leaving = All(static party => party.ResultOutAnimation())).Forget();

    public void ResultMoveAnimation() => MoveOntoResult().Forget();

    /// <summary>
    /// Moves the units from the field onto the result, which covers it. On a busy machine, they may not have left the field yet.
    /// </summary>
    async Task MoveOntoResult()
    {
        // A party takes its place for the result only at the end of its way out. Without this
        // wait, units could arrive while still arranged for the field.
        await _leaving;
        foreach (var dialog in _dialogManager.AllDisplayDialogs)
            if (dialog.Get<BattleResultModalPresenter>() is { } result)
            {
                // Makes the side a child of the dialog's Winners. Units later search their parents
                // for this dialog to tell a win from a loss.
                result.Winners.Put(this);
                (Place.AnchoredPosition, Place.LocalScale) = (default, new(1));
            }
        _playerPartyPresenters.ForEach(static party => party.ResultMoveAnimation());
    }
}
