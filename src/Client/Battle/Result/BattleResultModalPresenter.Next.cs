using Mirel.MVRP;
using Tarvo.Model.Master;

namespace Tarvo.Presenter.Battle;

// The main button: it leads through the result and out of it, and says where the next click leads.
public sealed partial class BattleResultModalPresenter
{
    [Inject]
    readonly StoryMasterModel _storyMasterModel;

    /// <summary>What comes after the result, for the button.</summary>
    string _wayOut = "";

    /// <summary>Whether the next click leaves the result.</summary>
    bool IsSeen =>
        IsAllOutOver ? _view.AllOutBattleResult.IsEndAnimation
        : HasDamageScore ? _view.DamageRankingResult.IsEndAnimation
        : !IsWin || _endRewardDialog;

    bool HasStory =>
        _coreModel.TutorialGuide is not null || _storyMasterModel.HasStory(_data.QuestCode, StoryEnum.CONDITION_KIND.AfterBattle);

    bool HasRewardsNext => !IsAllOutOver && !HasDamageScore && _cancellationTokenSource is null;

    void OnClickNextButton()
    {
        if (_isBusy)
            return;
        if (IsSeen)
            _waitEndCommand.Send(ButtonMode.BUNDLE_DENY);
        else if (HasRewardsNext)
            ShowRewardItems().Forget();
        else if (IsAllOutOver)
            _view.AllOutBattleResult.AnimationSkip(Finish.AllOutBattle.ScoreDetail);
        else if (HasDamageScore)
            _view.DamageRankingResult.AnimationSkip();
        else
            SkipAnimation();
    }

    protected override void OnFrame() =>
        _view.SetNextButton(
            IsSeen ? (_autoBattleModel.IsAutoBattle ? "次のバトルへ" : _wayOut)
            : HasRewardsNext ? "報酬へ"
            : "次へ"
        );

    /// <summary>Without a story, the player returns to where they came from. That can also be an event, a unit or the bag.</summary>
    string FindWayOut() =>
        HasNextParty ? "次のパーティへ"
        : IsWin && HasStory ? "ストーリーへ"
        : IsMapNext ? "マップへ"
        : "戻る";

    /// <summary>Whether the player returns to a chapter's map. A victory that opens a chapter can lead to the list of chapters instead.</summary>
    bool IsMapNext =>
        _sceneManager.BackAt(GameManager.QuestScreen) == SceneCodes.MainQuest
        && (!IsWin || _questMasterModel.GetQuestGroupMastersByReleaseCode(_data.QuestCode).Count == 0);
}
