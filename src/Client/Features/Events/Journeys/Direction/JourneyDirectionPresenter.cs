using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View;
using Direction = Tarvo.Data.Enum.JourneyEnum.DIRECTION_ENUM;

namespace Tarvo.Presenter;

/// <summary>The short scene in which a party leaves, turns back, or comes home with its result.</summary>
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
    readonly JourneyResultPresenter? _result;

    JourneyDirectionPresenter(Direction direction)
    {
        _result = direction == Direction.EndJourney ? new() : null;
        _view = new(direction, _result?.Object);
        _view.Object.Add(this);
    }

    public static ObjectTemplate TemplateOf(Direction direction) => new($"{direction}", () => new JourneyDirectionPresenter(direction));

    protected override async Task PlayInternal()
    {
        var preBGMAssetName = _bgmPlayer.CurrentBGMAssetName;
        _sharedSceneModel.SetCantUseBackButton(true);
        try
        {
            await Init();
            await Process();
        }
        finally
        {
            if (_result is not null && !IsGone)
                _bgmPlayer.Play(preBGMAssetName, fadeWithSpecifiedEmptyBgm: true);
            _journeyDirectionModel.Clear();
            _sharedSceneModel.SetCantUseBackButton(false);
        }
    }

    async Task Init()
    {
        using var hold = HoldLoading();
        var model = _journeyDirectionModel;
        if (_result is not null)
            _bgmPlayer.Play(HomecomingMusic, fadeWithSpecifiedEmptyBgm: true);
        await _view.SetBackgroundImage(model.JourneyMaster?.BackgroundAssetName ?? "");
        await _view.CreateSDs(model.JourneyUnits);
        if (model.CompleteDTO is { } complete)
        {
            _view.Animator.SetBool(JourneyDirectionGraph.IsGreatSuccess, complete.JourneyResult.IsHugeSuccess);
            _result?.Initialize(complete, model.JourneyUnits);
        }

        _view.Animator.SetTrigger(JourneyDirectionGraph.Start);
    }

    async Task Process()
    {
        if (_result is not null)
        {
            await WaitAnimatorStateTag(JourneyDirectionGraph.WaitButtonClick);
            _result.Fire();
            await _result.LeaveObservable.Next(Gone);
            _view.Animator.SetTrigger(JourneyDirectionGraph.Leave);
        }

        await WaitAnimatorStateTag(JourneyDirectionGraph.EndState);
    }

    Task WaitAnimatorStateTag(string tag) => Wait.Until(() => _view.Animator.Current().HasTag(tag), Gone);
}
