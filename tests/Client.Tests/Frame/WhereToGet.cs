/*
 * Adds steps to the test game for the dialog that lists where an item is found. LookUpQuest fills
 * the dialog's model for one item after another until an active place names the quest, then passes
 * that place to ShowPlaces and TapPlace. Those two also work alone, but the model must be
 * initialized first, and the list must be shown before a place in it is tapped.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
using Tarvo.Data.Shared;
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Client.Tests.Frame;

/// <summary>The list of places where an item is found, and the way to one of them.</summary>
static class WhereToGet
{
    /// <summary>Opens a quest's dialog by way of an item that the quest gives.</summary>
    public static void LookUpQuest(this HomeGame game, string questCode)
    {
        game.Tolerate("ReverseLookupMasterModel.Get"); // each table without the item says so
        var data = game.Get<ReverseLookupDataModel>();
        var quests = game.Get<QuestMasterModel>();
        foreach (
            var code in quests
                .GetDropItemMastersByQuestCode(questCode)
                .Select(static drop => drop.ItemCode)
                .Concat(quests.GetRewardMastersByQuestCode(questCode).Select(static reward => reward.ItemCode))
        )
        {
            // Waited for, because the next line reads the list that this lookup fills.
            game.Wait(game.Get<ReverseLookupDialogModel>().Initialize(new ItemDTO(game.Get<ItemMasterModel>().GetMasterByCode(code)!), -1));
            if (data.ReverseLookupInfoViewDataList.FirstOrDefault(place => place.IsActive && place.KindCode == questCode) is not { } place)
                continue;
            game.ShowPlaces();
            game.TapPlace(place);
            return;
        }
        Assert.Fail($"No item leads to {questCode}.");
    }

    public static void ShowPlaces(this HomeGame game)
    {
        // Not awaited: the task hides the dialog only after its own await ends, and the test has
        // to tap in the meantime.
        Show(game.Dialogs, game.Get<ReverseLookupDialogModel>()).Forget();
        game.Idle();
    }

    public static void TapPlace(this HomeGame game, ReverseLookupInfoViewData place)
    {
        // Scrolls first, so that the name is on screen for the tap. The place must come from the
        // current list, as IndexOf gives -1 for a stranger.
        game.Dialogs.AllDisplayDialogs[^1]
            .GetInChildren<InfiniteScroll>()!
            .MoveAt(game.Get<ReverseLookupDataModel>().ReverseLookupInfoViewDataList.ToList().IndexOf(place));
        game.Idle();
        game.Tap(place.Name);
    }

    static async Task Show(Tarvo.Shared.DialogManager dialogs, ReverseLookupDialogModel model) =>
        dialogs.Hide((await dialogs.Show(model)).Item1);
}
