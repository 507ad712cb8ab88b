using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter;

/// <summary>Adds or removes a seal that the player has chosen, for all parts of the deck editor.</summary>
static class DeckChanges
{
    const string FullOrganizedMessage = "これ以上シールを追加できません";
    const string CanNotOrganizedMessage = "このシールはもう使いました";

    /// <summary>Removes the seal from the deck, or adds it.</summary>
    /// <returns>False if that isn't possible. A toast then says why.</returns>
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
            // A double click mustn't undo this.
            Stage.Current.Input.RenewFront();
        }
        return true;
    }

    static string? ObstacleTo(DeckEditDialogModel deck, SealDTO seal) =>
        deck.IsFull() ? FullOrganizedMessage
        : deck.IsUsed(seal) ? CanNotOrganizedMessage
        : null;
}
