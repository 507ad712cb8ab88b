using System.Numerics;
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Model.DirectionBattle;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>A battle that only looks like one: a script plays it from its first step to its last, once everybody is there.</summary>
public sealed class DirectionBattleManager : BasePresenter
{
    /// <summary>A figure that never comes holds nobody up for longer.</summary>
    const double LongestWait = 8;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly WaitClickModel _waitClickModel;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly BGView _bgView = new();
    readonly TimelinePlayer _directionDirector = new();
    readonly PartyUnitPresenter _enemy = new(isEnemy: true, new(1370, 400), 2);
    readonly Dictionary<PartyEnum.POSITION_INDEX, PartyUnitPresenter> _friends = new()
    {
        [PartyEnum.POSITION_INDEX.CenterOne] = new(isEnemy: false, new(430, 440), 1.6f),
        [PartyEnum.POSITION_INDEX.Front] = new(isEnemy: false, new(690, 350), 1.6f),
    };
    readonly Animator _words;

    public DirectionBattleManager()
    {
        Place.Stretch();
        var field = new SceneObject("Field").Put([_enemy.Object, .. _friends.Values.Select(friend => friend.Object)]);
        (field.Place.AnchorMin, field.Place.AnchorMax) = (new(.5f, 0), new(.5f, 0));
        field.Place.AnchoredPosition = new(-Screen.ReferenceWidth / 2, 0);
        var words = Ui.Layer("Words", Word("Boss", "ボスあらわる！", Palette.Coral), Word("Final", "とどめ！", Palette.Gold));
        _words = new Animator(AnimatorGraph.Of(new AnimatorState("Still"), Say("Boss"), Say("Final")));
        words.Add(_words);
        this.With(_directionDirector).Put(_bgView, field, words);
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
        _bgmPlayer.Play("bgm_battle", 1, fadeWithSpecifiedEmptyBgm: true);
        _enemy.CreateUnitSD(DirectionBattleScript.Enemy);
        foreach (var (place, name) in DirectionBattleScript.Friends)
            _friends[place].CreateUnitSD(name);
        await _bgView.LoadBG(DirectionBattleScript.Ground);
        var end = Time.UnscaledNow + LongestWait;
        await Wait.Until(() => (_enemy.IsLoaded && _friends.Values.All(friend => friend.IsLoaded)) || Time.UnscaledNow > end, Gone);
        _directionDirector.Timeline = DirectionBattleScript.Write(_sceneModel, Talk, Hit);
        _directionDirector.Play();
        await Wait.While(() => _directionDirector.IsPlaying, Gone);
        if (!_sceneModel.EndCommand.HasObservers)
            LoadScene(SceneCodes.Home, addHistory: false);
    }

    void Talk()
    {
        if (!_sceneModel.TalkCommand.HasObservers)
            return;
        _waitClickModel.Pause(_directionDirector);
        _sceneModel.TalkCommand.Send();
    }

    void Hit(string effectName, bool isEnemy) => (isEnemy ? _enemy : _friends[PartyEnum.POSITION_INDEX.Front]).Show(effectName);

    void PlayUnitMotion(DirectionBattlePlayMotionData data) =>
        Find(data.IsEnemy, data.PartyPositionIndex)
            ?.PlayMotion(data.MotionKind.GetValue<string>("MotionName") ?? "", data.TransitionWaitMotionFromEndMotion);

    void PlayUnitAnimation(DirectionBattlePlayAnimationData data)
    {
        if (data.AnimationKind == DirectionBattleEnum.AnimationKind.MOVE_IN)
            Find(data.IsEnemy, data.PartyPositionIndex)?.InAnimation().Forget();
    }

    PartyUnitPresenter? Find(bool isEnemy, PartyEnum.POSITION_INDEX place) => isEnemy ? _enemy : _friends.GetValueOrDefault(place);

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
