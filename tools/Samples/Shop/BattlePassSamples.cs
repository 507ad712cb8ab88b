using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.BattlePass;
using SceneModel = Tarvo.Model.BattlePass.SceneModel;

namespace Tarvo.Shared;

sealed class BattlePassSamples : ISampleSource
{
    const string Pass = "pass";

    static readonly string[] _courses = ["無料コース", "金ぴかコース"];

    public void AddSamples()
    {
        Samples.Add("battle-pass", static () => new Stocked(Open));
        Samples.Add("battle-pass-levels", static () => new Stocked(static stage =>
            {
                Open(stage);
                stage.Dialogs.Show(new(), ObjectTemplate.Of<LevelPurchaseDialogPresenter>()).Forget();
            }));
    }

    /// <summary>The free course has rewards that are taken, ready and out of reach; the other isn't bought.</summary>
    static void Open(Stocked stage)
    {
        SetTables(Stocked.Model<BattlePassMasterModel>());
        var progress = new BattlePassDTO
        {
            BattlePassCode = Pass,
            Level = 12,
            Exp = 8_450,
            WeeklyExp = 64_000,
            BattlePassCourses = [new() { BattlePassCourseCode = _courses[0], ReceivedLevel = 11 }],
        };
        Stocked.Model<BattlePassModel>().SetBattlePasses([progress], acceptEmpty: false);
        Stocked.Model<SceneModel>().SetBattlePass(Pass, isEvent: false);
        stage.Put(new UIPresenter { AsksServer = false });
    }

    static void SetTables(BattlePassMasterModel tables)
    {
        var master = new BattlePassMaster
        {
            Code = Pass,
            Title = "旅の絵日記",
            Kind = BattlePassMaster.BattlePassKindEnum.Normal,
            BeginningAt = "0001-01-01 00:00:00",
            EndAt = "2999-12-31 03:59:59",
            BattlePassLevelGroupCode = Pass,
            RequireGemAmount = 1_500,
            WeeklyExpLimit = 100_000,
        };
        master.OnAfterDeserialize();
        var levels = Enumerable.Range(1, 99).ToArray();
        tables.MastersSetup<BattlePassMaster>([master]);
        tables.MastersSetup<BattlePassLevelMaster>([
            .. levels.Select(static level => new BattlePassLevelMaster
            {
                GroupCode = Pass,
                Level = level,
                Exp = 12_000,
            }),
        ]);
        tables.MastersSetup<BattlePassCourseMaster>([
            .. _courses.Select(
                static (name, place) =>
                    new BattlePassCourseMaster
                    {
                        Code = name,
                        Name = name,
                        BattlePassCode = Pass,
                        IsPaid = place > 0,
                        BattlePassRewardItemGroupCode = name,
                    }
            ),
        ]);
        tables.MastersSetup<BattlePassRewardItemMaster>([
            .. from course in _courses
            from level in levels
            from place in Enumerable.Range(0, level % 2 == 0 ? 2 : 1)
            select new BattlePassRewardItemMaster
            {
                GroupCode = course,
                Level = level,
                ItemCode = Example.ItemMaster(1 + (level + place) % 12).Code,
                ItemAmount = level * 1_000,
                IsPickup = level % 10 == 0,
            },
        ]);
    }
}
