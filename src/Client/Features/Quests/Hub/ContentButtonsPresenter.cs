/*
 * Connects four ways of the hub to their scenes and decides, whenever Initialize runs, which of
 * them look disabled. Tower, memories and EX bosses go through Lead, which joins two tests, the
 * story lock and whether there is something to play, and answers a tap with the scene or with a
 * toast that gives the reason. The damage challenge has no story lock: its button is shown only
 * while a challenge group is open, and its tap asks again. Lead's handlers keep the results found
 * at that moment, so a later change counts only after Initialize has run again.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.QuestList;

namespace Tarvo.Presenter.QuestList;

/// <summary>The ways of the hub that open one after the other: tower, memories, the strongest bosses, the damage challenge.</summary>
public sealed class ContentButtonsPresenter(MainButtonsView view) : BasePresenter
{
    const string ComingSoon = "近日追加予定です。追加をお楽しみに！";

    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    [Inject]
    readonly Model.MainQuestList.SceneModel _mainQuestListSceneModel;

    public void Initialize()
    {
        var config = _applicationConfigModel.Config;
        Lead(view.TowerButton, config.TowerReleaseRequiredQuestCode, isAvailable: true, () => LoadScene(SceneCodes.Tower));

        // Null if the category is missing or has no open group. Lead then gets isAvailable: false,
        // so the handler that passes memories on runs only with a category.
        var memories = OpenCategory(QuestEnum.CATEGORY.Recollection);
        Lead(view.RecollectionButton, config.RecollectionReleaseRequiredQuestCode, memories is not null, () =>
        {
            _mainQuestListSceneModel.SetMaster(memories, null, null);
            LoadScene(SceneCodes.MainQuestList);
        });
        Lead(view.EXBossButton, config.EXBossQuestReleaseRequiredQuestCode, OpenCategory(QuestEnum.CATEGORY.BossRevival) is not null, () =>
            LoadScene(SceneCodes.EXBossQuest)
        );
        view.DamageRankingButton.Object.Active = _regularMasterModel.GetOpenRegularDamageChallengeQuestGroupCode() is not null;
        view.DamageRankingButton.Clicked.Subscribe(_ => OnClickDamageRankingButton()).WhileEnabled(this);
    }

    /// <summary>The first category of the kind, if any of its groups is open these days.</summary>
    QuestCategoryMaster? OpenCategory(QuestEnum.CATEGORY kind) =>
        _questMasterModel.GetQuestCategoryMasterByCategory(kind) is [var first, ..]
        && _questMasterModel.GetQuestGroupMastersByCategoryCode(first.Code).Any(static group => group.IsOpen)
            ? first
            : null;

    /// <summary>A button that is still locked says what opens it.</summary>
    void Lead(CustomButton button, string releaseQuestCode, bool isAvailable, Action go)
    {
        // An empty code means no lock. With a code, the quest must be found and have a
        // TotalClearCount of at least 1; a null result or a count of 0 keeps the button locked.
        var isLock = releaseQuestCode.Length > 0 && _questModel.GetQuestByCode(releaseQuestCode) is not { TotalClearCount: > 0 };
        button.Disable = isLock || !isAvailable;
        button
            .Clicked.Subscribe(_ =>
            {
                // Availability comes before the lock: a way that is both locked and empty shows
                // the coming-soon toast, not the quest that opens it.
                if (!isAvailable)
                    Utility.ShowToast(ComingSoon, Object.Id);
                else if (isLock)
                    Utility.ShowToast(QuestTexts.OpensAfterWithCategory(_questMasterModel, releaseQuestCode), Object.Id);
                else
                    go();
            })
            .WhileEnabled(this);
    }

    void OnClickDamageRankingButton()
    {
        // Asked again at the tap, because the challenge can end after the button was shown.
        if (_regularMasterModel.GetOpenRegularDamageChallengeQuestGroupCode() is not null)
            LoadScene(SceneCodes.DamageRanking);
        else
            ShowSimpleMessage("確認", "ダメージチャレンジは おわりました。", () => LoadScene(SceneCodes.QuestList, addHistory: false))
                .Forget();
    }
}
