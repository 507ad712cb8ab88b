using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

sealed class BattleSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("battle", static () => new Sample());
        Samples.Add("battle-fight", static () => new Sample { Play = static sample => sample.Fight() });
        Samples.Add("battle-special", static () => new Sample { Play = static sample => sample.Special() });
        Samples.Add("battle-boss-text", static () => new Sample { Play = static sample => sample.Say("BossText") });
        Samples.Add("battle-result-field", static () => new Sample { Play = static sample => sample.Result() });
        Samples.Add("battle-result", static () => new Sample { Play = static sample => sample.ShowResult(BattleResultDTO.RESULT.won) });
        Samples.Add("battle-result-lost", static () =>
            new Sample { Play = static sample => sample.ShowResult(BattleResultDTO.RESULT.lost) }
        );
        Samples.AddDialog(
            "battle-rewards",
            BattleResultRewardItemDialogPresenter.Template,
            new BattleResultRewardItemDialogData { ResponseData = Changed() }
        );
        Samples.Add("battle-report", static () => new Sample
            {
                Play = static sample =>
                {
                    var data = new BattleResultDamageDetailDialogData { BattleReport = new() { Give = Damages() } };
                    sample._dialogManager.Show(data, BattleResultDamageDetailDialogPresenter.Template).Forget();
                    return Task.CompletedTask;
                },
            });
        Samples.Add("battle-pause", static () => new Sample
            {
                Play = static sample =>
                {
                    sample._dialogManager.Show(null, PauseDialogPresenter.Template).Forget();
                    return Task.CompletedTask;
                },
            });
    }

    static BattleFinishDTO.ReportValue[] Damages() =>
        [
            .. Enumerable
                .Range(0, 13)
                .Select(static i => new BattleFinishDTO.ReportValue { BattleIndex = i, Value = -98_765 * (i * 5 % 13) }),
        ];

    static BattleFinishDTO.BattleUpdatePlayerDTOs Changed() =>
        new()
        {
            UserDataDTO = new()
            {
                Player = new() { Level = 42, Exp = 2370 },
                Quests = [new() { QuestCode = "quest", CompleteMissionCodes = ["m1", "m2"] }],
            },
            RewardDTO = new()
            {
                Player = new() { Exp = 320 },
                QuestResults =
                [
                    new()
                    {
                        Drops =
                        [
                            .. Enumerable
                                .Range(1, 11)
                                .Select(static i => new RewardItem2DTO(
                                    new RewardItemPartDTO { Quantity = i * 1250, ItemMaster = Example.ItemMaster(i) }
                                )
                                {
                                    Kind = i < 3 ? RewardItem2DTO.DropKind.FirstReward : RewardItem2DTO.DropKind.Drop,
                                }),
                        ],
                    },
                ],
            },
        };

    /// <summary>A battle that exists only here: everybody stands, and somebody may strike.</summary>
    sealed class Sample : Component
    {
        const int FirstEnemy = 100;

        [Inject]
        readonly Models _models;

        [Inject]
        readonly PlayerDataModel _playerDataModel;

        [Inject]
        readonly UnitMasterModel _unitMasterModel;

        [Inject]
        readonly EnemyUnitMasterModel _enemyUnitMasterModel;

        [Inject]
        readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

        [Inject]
        readonly ActiveAbilityEffectMasterModel _activeAbilityEffectMasterModel;

        [Inject]
        readonly BuffMasterModel _buffMasterModel;

        [Inject]
        readonly SealMasterModel _sealMasterModel;

        [Inject]
        readonly QuestMasterModel _questMasterModel;

        [Inject]
        readonly PlayerMasterModel _playerMasterModel;

        [Inject]
        readonly ProfileModel _profileModel;

        [Inject]
        public readonly DialogManager _dialogManager;

        readonly BattleStageView _view = new();

        public Func<Sample, Task> Play { get; init; } = static _ => Task.CompletedTask;

        public Sample() => this.Put(_view);

        protected override void OnCreated()
        {
            Place.Stretch();
            SetMasters();
            var player = new PlayerDTO { Level = 42, FinishedTutorialAtText = "2024-01-01 00:00:00" };
            player.OnAfterDeserialize();
            _playerDataModel.SetDataAtLogin(player, new());
            _profileModel.UpdateProfile(ProfileDTO.CreateDummy("", "unit_0007", "", "", UnitEnum.VARIATION.ORIGINAL));
            _models.SceneModel.Initialize();
            _models.PlayerPartyModel.Initialize(
                new()
                {
                    BattleUnits = [.. Enumerable.Range(0, 13).Select(UnitOf)],
                    BattleSeals =
                    [
                        .. Enumerable
                            .Range(1, 5)
                            .Select(i => new BattleSealDTO
                            {
                                Id = i,
                                HandIndex = i,
                                SealCode = $"seal_{i * 3:D4}",
                                Level = i,
                            }),
                    ],
                }
            );
            _models.SealPoolModel.Initialize([
                .. Enumerable
                    .Range(1, 5)
                    .Select(i => new BattleSealDTO
                    {
                        Id = i,
                        HandIndex = i,
                        SealCode = $"seal_{i * 3:D4}",
                        Level = i,
                    }),
            ]);
            _models.EnemyPartyModel.Initialize([.. Enumerable.Range(0, 4).Select(EnemyOf)]);
            _models.AbilityAnimationModel.Initialize();
            _models.SpecialAbilityPointModel.Initialize();
            Begin().Forget();
        }

        static BattlePlayerUnitDTO UnitOf(int i) =>
            new()
            {
                BattleIndex = i,
                UnitCode = $"unit_{i + 1:D4}",
                PartyIndex = i / 4,
                PositionIndex = i % 4,
                MaxHp = 4000 + i * 371,
                RealHp = (4000 + i * 371) * (13 - i) / 13,
                SpecialAbilityCodes = ["finale"],
            };

        static BattleEnemyUnitDTO EnemyOf(int i) =>
            new()
            {
                BattleIndex = FirstEnemy + i,
                EnemyUnitCode = $"enemy_{i + 1:D4}",
                Wave = 1,
                PositionIndex = i,
                MaxHp = i == 3 ? 1_284_000 : 12_000,
                RealHp = i == 3 ? 820_000 : 9000 - i * 2500,
            };

        void SetMasters()
        {
            _unitMasterModel.MastersSetup<UnitMaster>([.. Enumerable.Range(1, 13).Select(Example.UnitMaster)]);
            _sealMasterModel.MastersSetup<SealMaster>([.. Enumerable.Range(1, 20).Select(Example.SealMaster)]);
            _enemyUnitMasterModel.MastersSetup<EnemyUnitMaster>([
                .. Enumerable
                    .Range(1, 4)
                    .Select(i => new EnemyUnitMaster
                    {
                        Code = $"enemy_{i:D4}",
                        AssetName = $"{i:D4}_{(i == 4 ? "purple" : i == 1 ? "green" : "blue")}",
                        Name = i == 4 ? "紫晶竜 モルガドン" : "みつばちの見はり番",
                        IsBoss = i == 4,
                        ElementType = i == 4 ? UnitEnum.ELEMENT.Purple : UnitEnum.ELEMENT.Blue,
                    }),
            ]);
            _activeAbilityMasterModel.MastersSetup<ActiveAbilityMaster>([
                new()
                {
                    Code = "strike",
                    Name = "きらめき斬り",
                    MotionName = "attack",
                    SE = "se_strike",
                },
                new()
                {
                    Code = "cure",
                    Name = "朝つゆの歌",
                    MotionName = "magic",
                    SE = "se_heal",
                },
                new()
                {
                    Code = "finale",
                    Name = "満ち潮の三日月",
                    MotionName = "magic",
                    SE = "se_finale",
                    AbilityKind = 99,
                    ReduceSpecialPoint = 1000,
                    IconName = "skill_icon_finale_blue",
                    SpecialCutinName = "cutin_name_unit_0002",
                },
            ]);
            _activeAbilityEffectMasterModel.MastersSetup<ActiveAbilityEffectMaster>([
                new()
                {
                    Code = "strike_e1",
                    ActiveAbilityCode = "strike",
                    AssetPlayType = 1,
                    EffectName = "skill_effect_red",
                },
                new()
                {
                    Code = "cure_e1",
                    ActiveAbilityCode = "cure",
                    AssetPlayType = 1,
                    EffectName = "skill_effect_heal",
                },
                new()
                {
                    Code = "finale_e1",
                    ActiveAbilityCode = "finale",
                    AssetPlayType = 1,
                    EffectName = "skill_effect_blue_finale",
                },
            ]);
            _questMasterModel.MastersSetup<QuestMaster>([new() { Title = "3-7　夕やけの番人", MissionGroupCode = "missions" }]);
            _questMasterModel.MastersSetup<QuestMissionMaster>([
                new()
                {
                    Code = "m1",
                    MissionGroupCode = "missions",
                    Description = "クリアする",
                },
                new()
                {
                    Code = "m2",
                    MissionGroupCode = "missions",
                    Description = "だれも たおれずに勝つ",
                },
                new()
                {
                    Code = "m3",
                    MissionGroupCode = "missions",
                    Description = "90秒以内に とても長い名前の なかまと いっしょに 勝つ",
                },
            ]);
            _playerMasterModel.MastersSetup<PlayerLevelStatusMaster>([new() { Level = 42, Exp = 3300 }, new() { Level = 43, Exp = 3400 }]);
            _buffMasterModel.MastersSetup<BuffMaster>([
                new()
                {
                    Code = "speed",
                    Name = "速さアップ",
                    Kind = 8,
                    Buff = true,
                },
            ]);
        }

        async Task Begin()
        {
            var stage = _view.Stage;
            await stage.AllInitialize();
            await Task.WhenAll(stage.PlayerParties.InAnimation(), stage.EnemyParty.InAnimation());
            await stage.Play("StartMoveIn");
            _models.SpecialAbilityPointModel.UpdateSpecialAbilityPoint(2100, true);
            _models.SceneModel.UpdateRemainingTimer(92_000, true);
            await Play(this);
        }

        public Task Say(string name) => _view.Stage.Play(name);

        static UnitInfo InfoOf(int index, bool isEnemy, int hp, params EffectInfo[] effects) =>
            new()
            {
                BattleIndex = index,
                UnitType = isEnemy ? 2 : 1,
                RealHp = hp,
                MaxHp = 12_000,
                EffectInfos = effects,
                InfoUnixTimeSerial = 5,
            };

        static EffectInfo Hit(string code, UnitEnum.ELEMENT element, bool isCritical, params int[] values) =>
            new()
            {
                EffectCode = code,
                HpValue = values,
                Attr = (int)element,
                Critical = isCritical,
                AttrRatio = isCritical ? 1.5f : 1,
                HpType = values[0] > 0 ? 1 : 0,
            };

        public Task Fight()
        {
            var actions = _models.AbilityAnimationModel;
            actions.AddActionInfo(
                new()
                {
                    AbilityCode = "strike",
                    Actor = InfoOf(4, false, 4000),
                    Targets = [InfoOf(FirstEnemy + 1, true, 2000, Hit("strike_e1", UnitEnum.ELEMENT.Red, true, -1284))],
                }
            );
            actions.AddActionInfo(
                new()
                {
                    AbilityCode = "cure",
                    Actor = InfoOf(1, false, 4000),
                    Targets =
                    [
                        InfoOf(9, false, 4000, Hit("cure_e1", UnitEnum.ELEMENT.None, false, 180)),
                        InfoOf(10, false, 4000, Hit("cure_e1", UnitEnum.ELEMENT.None, false, 212)),
                    ],
                }
            );
            actions.AddActionInfo(
                new()
                {
                    AbilityCode = "strike",
                    Actor = InfoOf(FirstEnemy + 3, true, 4000),
                    Targets = [InfoOf(2, false, 2000, Hit("strike_e1", UnitEnum.ELEMENT.Purple, false, -362, -358))],
                }
            );
            return Task.CompletedTask;
        }

        public async Task Special()
        {
            var stage = _view.Stage;
            _models.AbilityAnimationModel.AddActionInfo(
                new()
                {
                    AbilityCode = "finale",
                    Actor = InfoOf(1, false, 4000),
                    Targets = [InfoOf(FirstEnemy + 3, true, 2000, Hit("finale_e1", UnitEnum.ELEMENT.Blue, true, -12_840))],
                    TriggeredSealActors = [new() { Id = 1, HandIndex = 1 }, new() { Id = 3, HandIndex = 3 }],
                }
            );
            var (actor, ability) = _models.AbilityAnimationModel.SpecialAbilityData;
            await stage.UpdateCutInImages(actor, ability);
            await stage.Play("SpecialAbility");
            _models.AbilityAnimationModel.SetCurrentSpecialAnimationKind(AbilityAnimationModel.SPECIAL_ANIMATION_KIND.EFFECT);
        }

        public Task ShowResult(BattleResultDTO.RESULT result)
        {
            _view.Stage.Trigger("MoveOut");
            _view.Stage.PlayerParties.ResultOutAnimation();
            var data = new BattleResultDialogData
            {
                QuestCode = "quest",
                BattleFinish = new()
                {
                    TotalTime = 72,
                    Battle = new() { Result = result },
                    ResponseData = Changed(),
                },
                PlayUnitMoveAnimation = _view.Stage.PlayerParties.ResultMoveAnimation,
            };
            return _dialogManager.Show(data, BattleResultModalPresenter.Template);
        }

        public async Task Result()
        {
            var players = _view.Stage.PlayerParties;
            _view.Stage.Trigger("MoveOut");
            players.ResultOutAnimation();
            await Wait.Delay(1200, token: Gone);
            players.ResultMoveAnimation();
        }
    }
}
