/*
 * Stages a battle from data built here instead of a server's replies. OnCreated fills the player,
 * profile, unit and battle models from DTOs, then starts Begin without waiting for it. Begin waits
 * for the stage and both sides' entrances, sets the ability points and the timer, and finally
 * hands control to Play. Absent and Enemies are read during OnCreated, so a caller must set them
 * in the object initialiser.
 */
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Presenter.Battle;

namespace Tarvo.View.Battle;

/// <summary>A battle without a server: all fighters are in place, and some may strike.</summary>
sealed partial class SampleBattle : Component
{
    /// <summary>
    /// Players use battle indexes 0 to 12, so starting enemies at 100 keeps the two ranges apart.
    /// </summary>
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
    readonly UnitBattleInAnimationMasterModel _unitBattleInAnimationMasterModel;

    [Inject]
    readonly UnitBattleResultAnimationMasterModel _unitBattleResultAnimationMasterModel;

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
    readonly DialogManager _dialogManager;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly AllOutBattleMasterModel _allOutBattleMasterModel;

    [Inject]
    readonly PauseTabListDetailDialogModel _tabListDetailDialogModel;

    readonly BattleStageView _view;

    /// <summary>
    /// Runs last in Begin, once the entrances are over and the timer has started; the default does
    /// nothing, leaving the fighters standing.
    /// </summary>
    public Func<SampleBattle, Task> Play { get; init; } = static _ => Task.CompletedTask;

    /// <summary>Empty positions, counted through all parties.</summary>
    public int[] Absent { get; init; } = [];

    /// <summary>The fourth is a boss.</summary>
    public int Enemies { get; init; } = 4;

    public SampleBattle(bool isAllOut = false) => this.Put(_view = new(isAllOut), new BattleBGMPlayer());

    protected override void OnCreated()
    {
        Place.Stretch();
        SetMasters();
        var player = new PlayerDTO
        {
            Level = 42,
            Exp = 2370,
            FinishedTutorialAtText = "2024-01-01 00:00:00",
        };
        player.OnAfterDeserialize();
        _playerDataModel.SetDataAtLogin(player, new());
        _profileModel.UpdateProfile(ProfileDTO.CreateDummy("", "unit_0007", "", "", UnitEnum.VARIATION.ORIGINAL));
        _unitModel.SetUnitsAtLogin([.. Enumerable.Range(1, 13).Select(Example.Unit)]);
        _models.SceneModel.Initialize();
        // Except only removes positions and the rest keep their own index: Absent = [2] gives
        // twelve units and a gap at party 0, position 2. Values outside 0 to 12 have no effect.
        _models.PlayerPartyModel.Initialize(new() { BattleUnits = [.. Enumerable.Range(0, 13).Except(Absent).Select(UnitOf)] });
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
        _models.EnemyPartyModel.Initialize([.. Enumerable.Range(0, Enemies).Select(EnemyOf)]);
        _models.AbilityAnimationModel.Initialize();
        _models.SpecialAbilityPointModel.Initialize();
        Begin().Forget();
    }

    /// <summary>
    /// Four units fill a party, so the thirteenth stands alone in party 3. For i = 6 this gives
    /// unit_0007 in party 1, position 2, with 6226 as MaxHp and 6226 * 7 / 13 = 3352 as RealHp. The
    /// multiplication must come before the integer division, since (13 - i) / 13 alone is 0 for
    /// every i above 0.
    /// </summary>
    static BattlePlayerUnitDTO UnitOf(int i) =>
        new()
        {
            BattleIndex = i,
            UnitCode = $"unit_{i + 1:D4}",
            PartyIndex = i / 4,
            PositionIndex = i % 4,
            MaxHp = 4000 + i * 371,
            RealHp = (4000 + i * 371) * (13 - i) / 13,
            ActiveAbilityCodes = ["strike", "cure"],
            SpecialAbilityCodes = i == 1 ? ["finale", "encore"] : ["finale"],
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

    async Task Begin()
    {
        var stage = _view.Stage;
        await stage.AllInitialize();
        // Both sides enter together, and the move-in waits until the slower one is done.
        await Task.WhenAll(stage.PlayerParties.InAnimation(), stage.EnemyParty.InAnimation());
        await stage.Play("StartMoveIn");
        _models.SpecialAbilityPointModel.UpdateSpecialAbilityPoint(2100, true);
        _models.SceneModel.UpdateRemainingTimer(92_000, true);
        stage.StartCountTimer();
        await Play(this);
    }
}
