/*
 * Starts the parties below it and finds a single unit for each motion or entry, first by party and
 * then by position. Initialize fills the dictionary for these lookups and counts the parties that
 * report their figures as loaded.
 */
using static Tarvo.Data.Enum.Shared.DirectionBattleEnum;
using static Tarvo.Data.Enum.Shared.PartyEnum;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>The player's side of a staged battle, with the parties below it. Ignores calls for a unit that isn't there.</summary>
public sealed class PlayerPartiesPresenter : BasePresenter
{
    readonly Dictionary<PARTY_INDEX, PlayerPartyPresenter> _parties = [];
    int _initializeCount;

    /// <summary>Completes when all figures are loaded.</summary>
    public Task Initialize()
    {
        var parties = Object.GetAllInChildren<PlayerPartyPresenter>();
        foreach (var party in parties)
        {
            // Subscribed before the party starts, because a party without units has nothing to
            // wait for and could send its signal early.
            party.InitializedCommand.Subscribe(_ => _initializeCount++).AddTo(this);
            party.Initialize().Forget();
            _parties[party.PartyIndex] = party;
        }
        // With two parties the count goes from 0 to 2. A figure that can't be loaded doesn't block
        // this, since its view sends its signal anyway. Without parties, 0 == 0 holds from the
        // start.
        return Wait.Until(() => _initializeCount == parties.Count, Gone);
    }

    public void PlayMotion(
        PARTY_INDEX partyIndex,
        POSITION_INDEX positionIndex,
        string motionName,
        bool loop,
        Action? playCallback = null,
        bool inverse = false,
        float timeScale = 1
    ) => UnitAt(partyIndex, positionIndex)?.PlayMotion(motionName, loop, playCallback, inverse, timeScale);

    public void PlayAnimation(PARTY_INDEX partyIndex, POSITION_INDEX positionIndex, AnimationKind animationKind)
    {
        if (animationKind == AnimationKind.MOVE_IN)
            UnitAt(partyIndex, positionIndex)?.InAnimation().Forget();
    }

    /// <summary>
    /// An unknown party and an unknown position both give null, which the callers skip.
    /// </summary>
    PlayerPartyUnitPresenter? UnitAt(PARTY_INDEX partyIndex, POSITION_INDEX positionIndex) =>
        _parties.GetValueOrDefault(partyIndex)?.UnitAt(positionIndex);
}
