namespace Tarvo.Model;

/// <summary>The deck dialogs that led to the open one. They determine how a deck is saved.</summary>
public sealed class DeckRelationDialogTransitionModel
{
    public enum TRANSITION_ENUM
    {
        NONE = 0,

        /// <summary>From the list of saved decks.</summary>
        DECK_LIST = 1,
        DECK_EDIT = 2,

        /// <summary>From the party editor.</summary>
        PARTY_EDIT = 3,
    }

    readonly List<TRANSITION_ENUM> _transitionHistory = [];

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<TRANSITION_ENUM> TransitionHistory => _transitionHistory;

    public TRANSITION_ENUM LastTransitionHistory => _transitionHistory.LastOrDefault();

    public void AddTransitionHistory(TRANSITION_ENUM transition) => _transitionHistory.Add(transition);

    public void RemoveHistory()
    {
        if (_transitionHistory.Count > 0)
            _transitionHistory.RemoveAt(_transitionHistory.Count - 1);
    }

    public void ClearHistory() => _transitionHistory.Clear();
}
