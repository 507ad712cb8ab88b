using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model.DirectionBattle;
using static Tarvo.Data.Enum.Share.SDMotionEnum;
using POSITION = Tarvo.Data.Enum.Shared.PartyEnum.POSITION_INDEX;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>How two friends get a star back from a jellyfish that has swallowed it.</summary>
static class DirectionBattleScript
{
    public const string Ground = "battle_bg_shore";
    public const string Enemy = "enemy_sd_enemy_0009_Control";

    public static readonly IReadOnlyDictionary<POSITION, string> Friends = new Dictionary<POSITION, string>
    {
        [POSITION.CenterOne] = "unit_sd_unit_0001_Control",
        [POSITION.Front] = "unit_sd_unit_0002_Control",
    };

    /// <param name="talk">Lets the one speak who leads through the battle.</param>
    /// <param name="hit">Shows an effect on the enemy (true) or on a friend.</param>
    public static Timeline Write(SceneModel scene, Action talk, Action<string, bool> hit)
    {
        var script = new Timeline();
        MoveIn(.2f, POSITION.CenterOne);
        MoveIn(.5f, POSITION.Front);
        script.Call(1.8f, () => scene.PlayUIAnimation("Boss"));
        script.Call(2.2f, () =>
            scene.PlayUnitAnimation(new() { IsEnemy = true, AnimationKind = DirectionBattleEnum.AnimationKind.MOVE_IN })
        );
        script.Call(4, talk);
        Strike(4.4f, POSITION.Front, MOTION_NAME.ATTACK, "skill_effect_blue");
        EnemyMoves(6, MOTION_NAME.ATTACK);
        script.Call(6.5f, () => hit("skill_effect_blue", false));
        Moves(6.7f, POSITION.Front, MOTION_NAME.DAMAGE);
        Strike(8.2f, POSITION.CenterOne, MOTION_NAME.MAGIC, "skill_effect_seal");
        script.Call(9.8f, talk);
        script.Call(10, () => scene.PlayUIAnimation("Final"));
        Strike(10.4f, POSITION.CenterOne, MOTION_NAME.MAGIC, "skill_effect_red_finale");
        EnemyMoves(11.9f, MOTION_NAME.DEAD);
        Moves(12.6f, POSITION.CenterOne, MOTION_NAME.WIN);
        Moves(12.7f, POSITION.Front, MOTION_NAME.WIN);
        return script.Call(14.5f, () => scene.EndCommand.Send());

        void MoveIn(float time, POSITION who) =>
            script.Call(time, () =>
                scene.PlayUnitAnimation(new() { PartyPositionIndex = who, AnimationKind = DirectionBattleEnum.AnimationKind.MOVE_IN })
            );

        void Strike(float time, POSITION who, MOTION_NAME motion, string effect)
        {
            Moves(time, who, motion);
            script.Call(time + .45f, () => hit(effect, true));
            EnemyMoves(time + .7f, MOTION_NAME.DAMAGE);
        }

        void Moves(float time, POSITION who, MOTION_NAME motion) => script.Call(time, () => scene.PlayUnitMotion(
                    new()
                    {
                        PartyPositionIndex = who,
                        MotionKind = motion,
                        TransitionWaitMotionFromEndMotion = true,
                    }
                ));

        void EnemyMoves(float time, MOTION_NAME motion) => script.Call(time, () => scene.PlayUnitMotion(
                    new()
                    {
                        IsEnemy = true,
                        MotionKind = motion,
                        TransitionWaitMotionFromEndMotion = motion != MOTION_NAME.DEAD,
                    }
                ));
    }
}
