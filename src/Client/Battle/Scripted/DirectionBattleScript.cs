using System.Numerics;
using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model.DirectionBattle;
using static Tarvo.Data.Enum.Share.SDMotionEnum;
using POSITION = Tarvo.Data.Enum.Shared.PartyEnum.POSITION_INDEX;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>How two friends drive off the jellyfish that have come ashore for the stars. Times are seconds from the start.</summary>
sealed class DirectionBattleScript(SceneModel scene, IDirectionStage stage)
{
    public const string Music = "bgm_battle";
    public const string Ground = "battle_bg_shore_night_pier_boat";
    public const string UnitCutIn = "unit_sp_cutin_unit_0001";
    public const string AbilityCutIn = "cutin_name_unit_0001";
    public const string BossWord = "Boss";
    public const string FinalWord = "Final";

    const POSITION Haruno = POSITION.CenterOne;
    const POSITION Nagi = POSITION.Back;
    const int Boss = 0;
    const int Follower = 1;

    /// <summary>From the back of the field to its front.</summary>
    public static readonly (POSITION Place, string AssetName, Vector2 At)[] Friends =
    [
        (Nagi, "unit_0002", new(400, 420)),
        (Haruno, "unit_0001", new(690, 300)),
    ];

    public static readonly (int Place, string AssetName, bool IsBoss, Vector2 At)[] Enemies =
    [
        (Boss, "enemy_0009", true, new(1500, 380)),
        (Follower, "enemy_0009", false, new(1200, 260)),
    ];

    readonly Timeline _script = new();

    public Timeline Write()
    {
        MoveIn(.2f, new() { PartyPositionIndex = Haruno, AnimationKind = DirectionBattleEnum.AnimationKind.MOVE_IN });
        MoveIn(.4f, new() { PartyPositionIndex = Nagi, AnimationKind = DirectionBattleEnum.AnimationKind.MOVE_IN });
        _script.Call(1.8f, () => scene.PlayUIAnimation(BossWord));
        foreach (var (place, _, _, _) in Enemies)
            MoveIn(
                2.2f,
                new()
                {
                    IsEnemy = true,
                    PositionIndex = place,
                    AnimationKind = DirectionBattleEnum.AnimationKind.MOVE_IN,
                }
            );

        _script.Call(3.6f, stage.TalkStart);
        Line(4.1f);
        Strike(4.4f, Haruno, MOTION_NAME.ATTACK, Follower, "skill_effect_red", "se_strike", MOTION_NAME.DEAD);
        EnemyMoves(6, Boss, MOTION_NAME.ATTACK);
        _script.Call(6.4f, () => stage.ShowOnFriend(Haruno, "skill_effect_blue", "se_strike"));
        Moves(6.6f, Haruno, MOTION_NAME.DAMAGE);
        Moves(7.6f, Nagi, MOTION_NAME.MAGIC);
        _script.Call(8, () => stage.ShowOnFriend(Haruno, "skill_effect_heal", "se_heal"));

        _script.Call(9.2f, stage.TalkRestart);
        Line(9.7f);
        Strike(10, Haruno, MOTION_NAME.MAGIC, Boss, "skill_effect_seal", "se_seal", MOTION_NAME.DAMAGE);

        _script.Call(11.8f, stage.TalkRestart);
        Line(12.3f);
        _script.Call(12.6f, stage.PlayCutIn);
        _script.Call(14.5f, () => scene.PlayUIAnimation(FinalWord));
        Strike(14.9f, Haruno, MOTION_NAME.MAGIC, Boss, "skill_effect_red_finale", "se_finale", MOTION_NAME.DAMAGE);
        EnemyMoves(16.4f, Boss, MOTION_NAME.DEAD);
        Moves(17.1f, Haruno, MOTION_NAME.WIN);
        Moves(17.2f, Nagi, MOTION_NAME.WIN);
        return _script.Call(19, stage.NextTutorial);
    }

    /// <summary>Stands still until the guide's line has been tapped away, and puts the talk aside.</summary>
    void Line(float time) => _script.Call(time, stage.WaitForLine);

    void MoveIn(float time, DirectionBattlePlayAnimationData who) => _script.Call(time, () => scene.PlayUnitAnimation(who));

    void Strike(float time, POSITION who, MOTION_NAME motion, int enemy, string effect, string sound, MOTION_NAME outcome)
    {
        Moves(time, who, motion);
        _script.Call(time + .45f, () => stage.ShowOnEnemy(enemy, effect, sound));
        EnemyMoves(time + .7f, enemy, outcome);
    }

    void Moves(float time, POSITION who, MOTION_NAME motion) =>
        Play(
            time,
            new()
            {
                PartyPositionIndex = who,
                MotionKind = motion,
                TransitionWaitMotionFromEndMotion = true,
            }
        );

    void EnemyMoves(float time, int who, MOTION_NAME motion) =>
        Play(
            time,
            new()
            {
                IsEnemy = true,
                PositionIndex = who,
                MotionKind = motion,
                TransitionWaitMotionFromEndMotion = motion != MOTION_NAME.DEAD,
            }
        );

    void Play(float time, DirectionBattlePlayMotionData motion) => _script.Call(time, () => scene.PlayUnitMotion(motion));
}
