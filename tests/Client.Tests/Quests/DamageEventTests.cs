/*
 * Plays the damage challenge of an event from its entrance through the party screen and the battle
 * back to the ranking. The quest is passed between the scene models by hand instead of by taps.
 * The test passes if damage was counted, the event is still the current one and the badge for
 * rewards is lit.
 */
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Server.Content;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Quests;

public sealed class DamageEventTests
{
    [Fact]
    public void A_battle_of_an_events_damage_challenge_counts_and_leads_back_to_it()
    {
        // Noon plus 24 days is day 26 as HubTests counts, on which its table visits the drum
        // contest too.
        using var server = ServerFixture.At(ServerFixture.Noon.AddDays(24));
        using var game = HomeGame.OfVeteran(server);
        var damage = game.Get<Tarvo.Model.DamageRanking.SceneModel>();
        var party = game.Get<Tarvo.Model.PartyEdit.SceneModel>();
        game.Get<EventOpenSaveModel>().AddStoryCode("story_" + Fairs.DrumContest);
        game.Get<EventOpenSaveModel>().AddEventCode(Fairs.DrumContest);
        game.Wait(game.Get<EventEntranceModel>().Open(game.Scenes, game.Get<EventMasterModel>().GetEventMaster(Fairs.DrumContest)!));
        game.Settle();
        game.Idle();

        // Open has prepared the damage model; its quest has to be handed on before the party
        // screen loads.
        party.SetQuestMaster(damage.QuestMaster);
        party.SetQuest(damage.Quest);
        game.Wait(game.Scenes.LoadScene(SceneCodes.PartyEdit));
        game.Settle();
        game.TapWhenFree("出発");
        game.UntilSeen("新記録", 120);
        game.Save("damage-result");
        Assert.True(damage.CurrentDamageValue > 0);
        game.TapWhenFree("戻る");

        game.Until(() => game.Scenes?.ActiveSceneCode == nameof(SceneCodes.DamageRanking));
        Assert.Equal(Fairs.DrumContest, game.Get<Tarvo.Model.EventMap.SceneModel>().EventCode);
        game.Settle();
        game.Save("damage-rewards-wait");
        var badge = game.Find<Tarvo.View.DamageRanking.UIView>().RewardBadge;
        // A hidden label could be found as well, so it must also be active in the tree.
        Assert.Contains(badge.Object.GetAllInChildren<Mirel.Engine.Label>(), static label =>
            label is { Text: "!", Object.ActiveInTree: true }
        );
    }
}
