using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Presenter.Battle;

namespace Tarvo.Client.Tests.Battle;

/// <summary>Enters and leaves battles, for tests that are about something else.</summary>
static class BattleWays
{
    public const string First = "quest_01_0001";

    /// <summary>The buttons that lead through a result and out of it.</summary>
    public static readonly string[] Onward =
    [
        "次へ",
        "報酬へ",
        "OK",
        "閉じる",
        "クリックで次へ",
        "戻る",
        "マップへ",
        "ストーリーへ",
        "次のパーティへ",
    ];

    /// <summary>Opens the party editor for a quest, by way of the map.</summary>
    public static void GoToParty(this HomeGame game, string questCode)
    {
        var quests = game.Get<QuestMasterModel>();
        var quest = quests.GetQuestMaster(questCode)!;
        game.Get<Model.MainQuest.SceneModel>().SetMaster(quests.GetQuestGroupMaster(quest.QuestGroupCode), false, false);
        game.Go(SceneCodes.MainQuest);
        var party = game.Get<Model.PartyEdit.SceneModel>();
        party.SetQuestMaster(quest);
        party.SetQuest(game.Get<QuestModel>().GetQuestByCode(questCode));
        game.Go(SceneCodes.PartyEdit);
        game.Run(1);
        // The first visit shows a tip, which takes a while on a busy machine.
        game.Until(() => game.Sees("閉じる") || !game.Find<Presenter.FirstTipsPresenter>().ShowingTips, "the tip");
        if (game.Sees("閉じる"))
            game.TapThrough("閉じる");
    }

    public static void Go(this HomeGame game, SceneCodes to)
    {
        game.Wait(game.Scenes.LoadScene(to));
        game.Settle();
    }

    public static void UntilStatus(this HomeGame game, CoreModel.STATUS status) =>
        game.Until(() => game.Get<CoreModel>().CurrentStatus == status, $"The battle's {status}", 90);

    /// <summary>Waits for the result, then taps through it and everything that it opens, up to the next screen.</summary>
    public static void PassResult(this HomeGame game)
    {
        game.UntilResult();
        game.TapOn(() => game.Scenes?.CurrentSceneCode is not (SceneCodes.Battle or SceneCodes.AllOutBattle or null));
        game.Settle();
    }

    public static void UntilResult(this HomeGame game) => game.Until(game.ShowsResult, "the result", 240);

    /// <summary>Whether the result or its rewards are open, even under other dialogs.</summary>
    public static bool ShowsResult(this HomeGame game) =>
        game.Dialogs?.AllDisplayDialogs.Any(static dialog => dialog.Get<IBattleResultPage>() is not null) == true;

    /// <summary>Taps through the dialogs on top until the condition holds.</summary>
    public static void TapOn(this HomeGame game, Func<bool> isThere) =>
        game.Until(
            () =>
            {
                game.Run(.7);
                if (isThere())
                    return true;
                if (game.Dialogs?.AllDisplayDialogs is [.., var top] && game.Scenes is { IsLoading: false })
                {
                    var word = top.GetAllInChildren<Label>().Find(static label => Onward.Contains(label.Text));
                    game.Tap(word?.Place.ToWorld(word.Place.Box.Center) ?? new System.Numerics.Vector2(960, 540));
                }
                return false;
            },
            "the way on",
            90
        );
}
