using System.Numerics;
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Model.DirectionBattle;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>A battle that only looks like one: a script plays it from its first step to its last, once everybody is there.</summary>
public sealed class DirectionBattleManager : BasePresenter, IDirectionStage
{
    /// <summary>A figure that never comes holds nobody up for longer.</summary>
    const double LongestWait = 8;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly WaitClickModel _waitClickModel;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    [Inject]
    readonly UnitBattleInAnimationMasterModel _unitBattleInAnimationMasterModel;

    readonly BGView _bgView = new();
    readonly TimelinePlayer _directionDirector = new();
    readonly PlayerCutinPresenter _cutIn = new(DirectionBattleScript.UnitCutIn, DirectionBattleScript.AbilityCutIn);
    readonly Dictionary<int, PartyUnitPresenter> _enemies = DirectionBattleScript.Enemies.ToDictionary(
        static enemy => enemy.Place,
        static enemy => new PartyUnitPresenter(isEnemy: true, enemy.At, enemy.IsBoss ? 2.6f : 1.3f)
    );
    readonly Dictionary<PartyEnum.POSITION_INDEX, PartyUnitPresenter> _friends = DirectionBattleScript.Friends.ToDictionary(
        static friend => friend.Place,
        static friend => new PartyUnitPresenter(isEnemy: false, friend.At, 1.7f)
    );
    readonly Animator _words;

    public DirectionBattleManager()
    {
        Place.Stretch();
        var field = new SceneObject("Field").Put([.. _enemies.Values.Concat(_friends.Values).Select(static unit => unit.Object)]);
        (field.Place.AnchorMin, field.Place.AnchorMax) = (new(.5f, 0), new(.5f, 0));
        field.Place.AnchoredPosition = new(-Screen.ReferenceWidth / 2, 0);
        var words = Ui.Layer(
            "Words",
            Word(DirectionBattleScript.BossWord, "ボスあらわる！", Palette.Coral),
            Word(DirectionBattleScript.FinalWord, "とどめ！", Palette.Gold)
        );
        _words = new Animator(
            AnimatorGraph.Of(new AnimatorState("Still"), Say(DirectionBattleScript.BossWord), Say(DirectionBattleScript.FinalWord))
        );
        words.Add(_words);
        this.With(_directionDirector).Put(_bgView, field, _cutIn, words);
    }

    protected override void OnCreated()
    {
        _sceneModel.PlayUIAnimationCommand.Subscribe(state => _words.SetTrigger(state)).AddTo(this);
        _sceneModel.PlayUnitMotionCommand.Subscribe(PlayUnitMotion).AddTo(this);
        _sceneModel.PlayUnitAnimationCommand.Subscribe(PlayUnitAnimation).AddTo(this);
        Play().Forget();
    }

    async Task Play()
    {
        _bgmPlayer.Play(DirectionBattleScript.Music, 1, fadeWithSpecifiedEmptyBgm: true);
        foreach (var (place, name, isBoss, _) in DirectionBattleScript.Enemies)
            _enemies[place].CreateUnitSD($"enemy_sd_{name}{(isBoss ? "_L" : "")}_Control");
        foreach (var (place, name, _) in DirectionBattleScript.Friends)
            _friends[place].CreateUnitSD($"unit_sd_{name}_Control");
        await _bgView.LoadBG(DirectionBattleScript.Ground);
        var end = Time.UnscaledNow + LongestWait;
        await Wait.Until(() => _friends.Values.All(static friend => friend.IsLoaded) || Time.UnscaledNow > end, Gone);
        _directionDirector.Timeline = new DirectionBattleScript(_sceneModel, this).Write();
        _directionDirector.Play();
    }

    // --- figures

    void PlayUnitMotion(DirectionBattlePlayMotionData data) =>
        (data.IsEnemy ? _enemies.GetValueOrDefault(data.PositionIndex) : Friend(data.PartyIndex, data.PartyPositionIndex))?.PlayMotion(
            data.MotionKind.GetValue<string>("MotionName") ?? "",
            data.TransitionWaitMotionFromEndMotion
        );

    void PlayUnitAnimation(DirectionBattlePlayAnimationData data)
    {
        if (data.AnimationKind != DirectionBattleEnum.AnimationKind.MOVE_IN)
            return;
        if (data.IsEnemy)
            _enemies.GetValueOrDefault(data.PositionIndex)?.PlayMoveAnimation(Battle.FighterPaths.MoveIn).Forget();
        else if (Friend(data.PartyIndex, data.PartyPositionIndex) is { } friend)
        {
            var code = Array.Find(DirectionBattleScript.Friends, one => one.Place == data.PartyPositionIndex).AssetName;
            friend.InAnimation(_unitBattleInAnimationMasterModel.GetUnitBattleInAnimationMasters(code)).Forget();
        }
    }

    /// <summary>Only the main party is on this stage.</summary>
    PartyUnitPresenter? Friend(PartyEnum.PARTY_INDEX party, PartyEnum.POSITION_INDEX place) =>
        party == PartyEnum.PARTY_INDEX.Main ? _friends.GetValueOrDefault(place) : null;

    void IDirectionStage.ShowOnFriend(PartyEnum.POSITION_INDEX place, string effectName, string seName) =>
        _friends[place].Show(effectName, seName);

    void IDirectionStage.ShowOnEnemy(int place, string effectName, string seName) => _enemies[place].Show(effectName, seName);

    void IDirectionStage.PlayCutIn() => _cutIn.Play();

    // --- the guide

    void IDirectionStage.TalkStart() => StartTalk().Forget();

    async Task StartTalk()
    {
        if (_tutorialManager.Talk is not { } talk)
            return;
        _directionDirector.Speed = 0;
        await talk.StartTalkScenePublic();
        _directionDirector.Speed = 1;
    }

    void IDirectionStage.WaitForLine()
    {
        if (_tutorialManager.Talk is { IsTalking: true } talk)
            _waitClickModel.Pause(_directionDirector, talk.TalkButtonActive, talk.HideTalkScene);
        else
            _tutorialManager.Talk?.HideTalkScene();
    }

    void IDirectionStage.TalkRestart() => _tutorialManager.Talk?.ShowTalkScene();

    void IDirectionStage.NextTutorial() => _tutorialManager.Advance();

    static SceneObject Word(string name, string text, SkiaSharp.SKColor color) =>
        Ui.Letters(text, 170, 5, color, Palette.Gold)
            .Named(name)
            .With(new CanvasGroup { Alpha = 0, BlocksHits = false })
            .Placed(static place => place.At(0, 270));

    static AnimatorState Say(string name) =>
        new(
            name,
            new Clip(name, 1.5f)
                .Scale(name, (0, 1.6f), (.14f, .95f), (.24f, 1.04f), (.32f, 1), (1.38f, 1), (1.5f, .9f))
                .Alpha(name, (0, 0), (.08f, 1), (1.38f, 1), (1.5f, 0)),
            "Still"
        );
}

sealed class DirectionBattleScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog) =>
        catalog.Screen(SceneCodes.DirectionBattle, ObjectTemplate.Of<DirectionBattleManager>("DirectionBattle"));
}
