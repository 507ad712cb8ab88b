using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter;

/// <summary>What a choice of a seal does to the deck that is being edited, wherever it is made.</summary>
static class DeckChanges
{
    const string FullOrganizedMessage = "これ以上シールを追加できません";
    const string CanNotOrganizedMessage = "このシールはもう使いました";

    /// <summary>Takes the seal out or puts it in.</summary>
    /// <returns>Whether that could be done; if not, the caller's toast says why.</returns>
    public static bool ChangeDeck(this DeckEditDialogModel deck, SealDTO seal, int callerId, float toastSeconds)
    {
        if (deck.InDeck(seal))
        {
            deck.Remove(seal);
            Stage.Current.Input.CloseUp();
        }
        else if (ObstacleTo(deck, seal) is { } message)
        {
            Utility.ShowToast(message, callerId, toastSeconds);
            return false;
        }
        else
        {
            deck.Add(seal);
            // A double click doesn't undo this.
            Stage.Current.Input.RenewFront();
        }
        return true;
    }

    static string? ObstacleTo(DeckEditDialogModel deck, SealDTO seal) =>
        deck.IsFull() ? FullOrganizedMessage
        : deck.IsUsed(seal) ? CanNotOrganizedMessage
        : null;
}
