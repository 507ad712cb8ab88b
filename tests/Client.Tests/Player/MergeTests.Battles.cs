/*
 * Adds two battles to the calls that the merge tests run by name. Each entry passes a quest code
 * to Fight, which creates the battle, fills the scene and party models from its start data and
 * stays connected through the real-time proxy until the status is RESULT. Then it closes the proxy
 * and asks for the finish, whose answer must report a victory.
 */
using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Model.Battle;
using Tarvo.Server.Content;
using Status = Tarvo.Model.Battle.CoreModel.STATUS;

namespace Tarvo.Client.Tests.Player;

/// <summary>Battles with the real battle server, without a screen.</summary>
public sealed partial class MergeTests
{
    static readonly Dictionary<string, Func<TestGame, Task>> _battles = new()
    {
        ["battle"] = game => Fight(game, Chapters.QuestCode(1, 1)),
        ["battle on a new floor"] = game => Fight(game, $"quest_{TowerContent.CodeOf(2)}_table_1_1"),
    };

    /// <summary>Does what the battle screen does, without the animations.</summary>
    static async Task Fight(TestGame game, string quest)
    {
        var models = game.Get<Models>();
        var (core, scene) = (models.CoreModel, models.SceneModel);
        // The models below are filled from BattleStartDTO, so it is read only once this call has
        // ended.
        await core.CreateBattle(quest, null, false);
        var start = core.BattleStartDTO!;
        scene.Initialize();
        models.SpecialAbilityPointModel.Initialize();
        models.AbilityAnimationModel.Initialize();
        models.PlayerPartyModel.Initialize(start.BattleParty);
        models.EnemyPartyModel.Initialize(start.Enemies);
        models.SealPoolModel.Initialize(start.BattleParty.BattleSeals);
        core.SetCurrentStatus(Status.CREATE_BATTLE);
        core.CreateRealTimeBattleProxy();
        using var gone = new CancellationTokenSource();
        var server = core.RealTimeBattleProxy!;
        server.OpenBattleCh(models, gone.Token);
        // SyncStart is repeated once a frame until it returns true, and Synchronized is awaited
        // after it: StartCmd goes out only when both hold.
        while (!await scene.SyncStart(false))
            await Wait.NextFrame();
        while (!scene.Synchronized)
            await Wait.NextFrame();
        await server.StartCmd(scene);
        core.SetCurrentStatus(Status.LOOP);
        while (core.CurrentStatus != Status.RESULT)
        {
            // No screen plays the wave animation, so its end is acted out here. Without this
            // branch, nothing in this loop would leave WAVE_ANIMATION.
            if (core.CurrentStatus == Status.WAVE_ANIMATION)
            {
                core.SetCurrentStatus(Status.LOOP);
                scene.UpdateWave(scene.CurrentWave + 1);
                await server.PauseCmd(false, false);
            }

            await Wait.NextFrame();
        }

        core.CloseRealTimeBattleProxy();
        var finish = await core.CallFinishBattle();
        // The pattern also fails if Record or Battle is null, so a missing result counts as a
        // defeat.
        if (finish.Record is not { Battle.Result: BattleResultDTO.RESULT.won })
            throw new InvalidOperationException("The battle was lost.");
        if (!models.EnemyPartyModel.IsAllDead())
            throw new InvalidOperationException("Somebody still stands.");
    }
}
