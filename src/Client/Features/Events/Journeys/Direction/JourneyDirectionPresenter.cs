/*
 * Plays one cutscene with the data that JourneyDirectionModel holds, so SetData has to come before
 * the play. PlayInternal runs Init, which loads the scene and triggers Start, then Process, which
 * follows the animator by its state tags, and finally Deinit. The homecoming also has music and a
 * result, and waits for the player before it leaves.
 */
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View;
using Direction = Tarvo.Data.Enum.JourneyEnum.DIRECTION_ENUM;

namespace Tarvo.Presenter;

/// <summary>The cutscene in which a party leaves, turns back, or comes home with its result.</summary>
public sealed class JourneyDirectionPresenter : DirectionBase
{
    const string HomecomingMusic = "bgm_010";

    [Inject]
    readonly JourneyDirectionModel _journeyDirectionModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly JourneyDirectionView _view;
    /// <summary>
    /// Null except for EndJourney. Process takes this as the sign to wait for the player.
    /// </summary>
    readonly JourneyResultPresenter? _result;

    /// <summary>Empty to leave the music alone.</summary>
    readonly string _bgmAssetName = "";
    string _preBGMAssetName = "";

    JourneyDirectionPresenter(Direction direction)
    {
        // The result has to exist before the view, which puts the result's object in the caption's
        // place.
        if (direction == Direction.EndJourney)
            (_result, _bgmAssetName) = (new(), HomecomingMusic);
        _view = new(direction, _result?.Object);
        _view.Object.Add(this);
    }

    public static ObjectTemplate TemplateOf(Direction direction) => new($"{direction}", () => new JourneyDirectionPresenter(direction));

    protected override async Task PlayInternal()
    {
        try
        {
            await Init();
            await Process();
        }
        finally
        {
            // Runs after a failure or a cancelled wait too, so the back button does not stay
            // blocked.
            Deinit();
        }
    }

    async Task Init()
    {
        _sharedSceneModel.SetCantUseBackButton(true);
        // Held until Init ends, which is after the pictures and units are loaded and Start is
        // triggered.
        using var hold = HoldLoading();
        if (_bgmAssetName.Length > 0)
            PlayBGM(_bgmAssetName);
        // Without a master the name is empty, and the view keeps its plain background.
        await _view.SetBackgroundImage(_journeyDirectionModel.JourneyMaster?.BackgroundAssetName ?? "");
        await _view.CreateSDs(_journeyDirectionModel.JourneyUnits);
        if (_journeyDirectionModel.CompleteDTO is { } complete)
            InitEndDirection(complete);
        _view.Animator.SetTrigger(JourneyDirectionGraph.Start);
    }

    void InitEndDirection(JourneyCompleteDTO complete)
    {
        // Set before Start is triggered, because the graph reads it to go from "Success" to
        // "GreatSuccess".
        _view.Animator.SetBool(JourneyDirectionGraph.IsGreatSuccess, complete.JourneyResult.IsHugeSuccess);
        _result?.Initialize(complete, _journeyDirectionModel.JourneyUnits);
    }

    async Task Process()
    {
        if (_result is not null)
            await ProcessEndDirection(_result);
        await WaitAnimatorStateTag(JourneyDirectionGraph.EndState);
    }

    async Task ProcessEndDirection(JourneyResultPresenter result)
    {
        await WaitAnimatorStateTag(JourneyDirectionGraph.WaitButtonClick);
        result.Fire();
        await result.LeaveObservable.Next(Gone);
        // The homecoming graph has no other way out of its waiting state.
        _view.Animator.SetTrigger(JourneyDirectionGraph.Leave);
    }

    /// <summary>Restores the music, unless another screen has replaced this one.</summary>
    void Deinit()
    {
        if (_bgmAssetName.Length > 0 && !IsGone)
            PlayBGM(_preBGMAssetName);
        _journeyDirectionModel.Clear();
        _sharedSceneModel.SetCantUseBackButton(false);
    }

    void PlayBGM(string bgmAssetName)
    {
        // Read before Play changes it. Deinit can pass _preBGMAssetName itself, since the argument
        // keeps the old name while the field is overwritten.
        _preBGMAssetName = _bgmPlayer.CurrentBGMAssetName;
        _bgmPlayer.Play(bgmAssetName, fadeWithSpecifiedEmptyBgm: true);
    }

    Task WaitAnimatorStateTag(string tag) => Wait.Until(() => _view.Animator.Current().HasTag(tag), Gone);
}
