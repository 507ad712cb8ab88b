/*
 * Registers the battle pass screen, alone and under the level purchase dialog. Both samples go
 * through Open, which fills the shared models first and then puts up the presenter, told not to
 * ask the server.
 */
using Tarvo.Model;
using Tarvo.Presenter.BattlePass;
using Tarvo.Server.Content;
using static Tarvo.Kit.SamplePlayer;
using SceneModel = Tarvo.Model.BattlePass.SceneModel;

namespace Tarvo.Shared;

sealed class BattlePassSamples : ISampleSource
{
    const string Pass = PassContent.Season;

    public void AddSamples()
    {
        Samples.Add("battle-pass", static () => new DeskSample(Open));
        Samples.Add("battle-pass-levels", static () => new DeskSample(static sample =>
            {
                // The dialog comes second, when the models are already filled.
                Open(sample);
                sample.Show<LevelPurchaseDialogPresenter>(new());
            }));
    }

    /// <summary>The free course has rewards that are taken, ready and out of reach; the other isn't bought.</summary>
    static void Open(DeskSample sample)
    {
        // Level 12 against ReceivedLevel 11 leaves level 12 ready to take, with 1 to 11 taken and
        // 13 onwards out of reach.
        var progress = new BattlePassDTO
        {
            BattlePassCode = Pass,
            Level = 12,
            Exp = 85,
            WeeklyExp = 640,
            BattlePassCourses = [new() { BattlePassCourseCode = $"{Pass}_free", ReceivedLevel = 11 }],
        };
        Get<BattlePassModel>().SetBattlePasses([progress], acceptEmpty: false);
        Get<SceneModel>().SetBattlePass(Pass, isEvent: false);
        sample.Put(new UIPresenter { AsksServer = false });
    }
}
