/*
 * Holds the cast and the timetable of a staged battle. The constructor places the figures and puts
 * the two talk cues below one named object. Write then lays motions, effects, screen animations
 * and pauses on tracks and joins them in one timeline. Motion tracks address a figure by its index
 * or party position, while effect tracks are bound to the figure's object, so both have to agree
 * with the cast. The action passed to Write runs at second 19.
 */
using System.Numerics;
using Tarvo.Core;
using Tarvo.Model.DirectionBattle;
using static Tarvo.Data.Enum.Share.SDMotionEnum.MOTION_NAME;
using static Tarvo.Data.Enum.Shared.PartyEnum;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>The script of a staged battle, in which two friends drive off jellyfish that have come ashore for the stars.</summary>
sealed class DirectionBattleScript
{
    /// <summary>The names by which the timeline finds the objects to notify when it pauses and resumes.</summary>
    public const string DirectorName = "StagedBattle";
    const string TalkName = "StagedTalk";

    const string Jellyfish = "enemy_0009";
    /// <summary>
    /// This index and the next each tie together a figure, its entry in Enemies and its motion
    /// track, so all three have to use the same one.
    /// </summary>
    const int Boss = 0;
    const int Follower = 1;
    const float FriendSize = 1.7f;
    const float BossSize = 2.6f;
    const float FollowerSize = 1.3f;

    /// <summary>From the feet of a figure to its middle, before it is scaled.</summary>
    const float Middle = 70;

    /// <summary>
    /// These three figures are kept in fields because Write shows effects on them. The friend at
    /// the back receives none and is reached only by position.
    /// </summary>
    readonly PlayerPartyUnitPresenter _haruno = new(FriendSize);
    readonly EnemyPartyUnitPresenter _boss = new(Boss, BossSize);
    readonly EnemyPartyUnitPresenter _follower = new(Follower, FollowerSize);
    /// <summary>
    /// Both cues start hidden, and Line activates them when they are due. The restart cue serves
    /// the second and the third line.
    /// </summary>
    readonly SceneObject _talkStart = new TalkControlPresenter(start: true).Hidden();
    readonly SceneObject _talkRestart = new TalkControlPresenter(restart: true).Hidden();

    public DirectionBattleScript()
    {
        // From the back of the field to its front.
        Friends.Put(
            new PlayerPartyPresenter(PARTY_INDEX.Main, "unit_0002", "unit_0001").Put(
                Spot($"{POSITION_INDEX.Back}", 400, 420, new PlayerPartyUnitPresenter(FriendSize)),
                Spot($"{POSITION_INDEX.CenterOne}", 690, 300, _haruno)
            )
        );
        Enemies.Put(Spot("Boss", 1500, 380, _boss), Spot("Follower", 1200, 260, _follower));
        Talk = new TalkControlPresenter().Named(TalkName).Put(_talkStart, _talkRestart);
    }

    public BGPresenter Background { get; } = new("bgm_battle", "battle_bg_shore_night_pier_boat");
    public PlayerPartiesPresenter Friends { get; } = new();
    public EnemyPartyPresenter Enemies { get; } = new(new(Boss, Jellyfish, IsBoss: true), new(Follower, Jellyfish, IsBoss: false));
    public PlayerCutinPresenter CutIn { get; } = new("unit_sp_cutin_unit_0001", "cutin_name_unit_0001");
    public SceneObject Talk { get; }

    /// <summary>Times are seconds from the start.</summary>
    public Timeline Write(SceneModel scene, Action end)
    {
        // The position selects the figure: CenterOne is _haruno, and Back is the other friend, as
        // placed in the constructor.
        var haruno = new UnitSDTrack(new(scene) { PlayerPartyPositionIndex = POSITION_INDEX.CenterOne }).MoveIn(.2f);
        var nagi = new UnitSDTrack(new(scene) { PlayerPartyPositionIndex = POSITION_INDEX.Back }).MoveIn(.4f);
        var boss = new UnitSDTrack(new(scene) { IsEnemy = true, PositionIndex = Boss }).MoveIn(2.6f);
        var follower = new UnitSDTrack(new(scene) { IsEnemy = true, PositionIndex = Follower });
        var (onHaruno, onBoss, onFollower) = (On(_haruno), On(_boss), On(_follower));
        var screen = new UIAnimatorTrack(scene).Play(1.6f, "BossText");
        var lines = new WaitClickTrack();
        var timeline = new Timeline();

        // An attack by each side, and healing from the back.
        Line(3.8f, _talkStart);
        // A blow takes three steps: the attacker moves at 4.6, the effect appears at 5.05 and the
        // target reacts at 5.3. The times are absolute, so to move a blow, move all three.
        haruno.Motion(4.6f, ATTACK);
        onFollower.Show(5.05f, Effect("skill_effect_red", "se_strike", FollowerSize));
        follower.Motion(5.3f, DEAD);
        boss.Motion(6.2f, ATTACK);
        onHaruno.Show(6.6f, Effect("skill_effect_blue", "se_strike", FriendSize));
        haruno.Motion(6.8f, DAMAGE);
        nagi.Motion(7.8f, MAGIC);
        onHaruno.Show(8.2f, Effect("skill_effect_heal", "se_heal", FriendSize));

        // A seal.
        Line(9.4f, _talkRestart);
        haruno.Motion(10.2f, MAGIC);
        onBoss.Show(10.65f, Effect("skill_effect_seal", "se_seal", BossSize));
        boss.Motion(10.9f, DAMAGE);

        // The special ability.
        Line(12, _talkRestart);
        screen.Play(12.8f, "SpecialAbility").Play(15.6f, "FinalBlow");
        haruno.Motion(14.8f, MAGIC);
        onBoss.Show(15.25f, Effect("skill_effect_red_finale", "se_finale", BossSize));
        // The boss is hit at 15.5 but falls only at 16.4, after "FinalBlow" has started at 15.6.
        // The friends' WIN motions follow at 17.2 and 17.3, once it is down.
        boss.Motion(15.5f, DAMAGE).Motion(16.4f, DEAD);
        haruno.Motion(17.2f, WIN);
        nagi.Motion(17.3f, WIN);

        // A track that is missing from this list isn't part of the timeline, whatever was put on
        // it.
        foreach (var track in (TimelineTrack[])[haruno, nagi, boss, follower, onHaruno, onBoss, onFollower, screen, lines])
            timeline.AddTrack(track);
        // The end comes 1.7 seconds after the last motion starts at 17.3, which leaves time to see
        // it.
        return timeline.Call(19, end);

        // The guide appears, and the timeline pauses until the player has tapped her line away.
        void Line(float time, SceneObject cue)
        {
            // The pause falls at the end of the cue's activation. The line at 3.8 stops the
            // timeline at 4.3, and the attack at 4.6 follows 0.3 seconds after it resumes. The
            // lines at 9.4 and 12 leave the same 0.3 seconds, so an action placed earlier would
            // run into the talk.
            const float coming = .5f;
            timeline.Activate(time, coming, cue);
            // On the pause the director gets TalkButtonActive. On resuming, the talk object gets
            // TalkPause and the director TalkButtonInactive. The methods are called by name, and
            // nameof keeps the names right when one is renamed.
            lines.PauseAt(
                time + coming,
                new()
                {
                    HasToPause = true,
                    PauseTargetObjectName = DirectorName,
                    PauseSendMessage = nameof(DirectionBattleManager.TalkButtonActive),
                    ResumeTargetObjectName = TalkName,
                    ResumeSendMessage = nameof(TalkControlPresenter.TalkPause),
                    ResumeTargetObjectName2 = DirectorName,
                    ResumeSendMessage2 = nameof(DirectionBattleManager.TalkButtonInactive),
                }
            );
        }
    }

    /// <summary>
    /// The offset goes to the figure itself and not to its named parent.
    /// </summary>
    static SceneObject Spot(string name, float x, float y, BasePartyUnitPresenter unit) =>
        new SceneObject(name).Put(unit.Placed(place => place.AnchoredPosition = new(x, y)));

    static InstantiateTrack On(BasePartyUnitPresenter unit) => new() { Binding = unit.Object };

    /// <summary>
    /// The offset lifts the effect from the feet to the middle of the figure: 70 × 1.7 = 119 for a
    /// friend, 182 for the boss and 91 for the follower. Pass the size that the figure was created
    /// with, or the effect misses its middle. The effect's own scale stays at one for all sizes.
    /// </summary>
    static InstantiateBehaviour Effect(string assetName, string seName, float figureSize) =>
        new(assetName)
        {
            SeName = seName,
            Offset = new(0, Middle * figureSize, 0),
            Scale = Vector3.One,
        };
}
