/*
 * Runs the screen's setup in order: the prologue button, chapter list and emblem button, then the
 * base setup once the background has loaded, and last the rank-up effect if the emblem changed.
 * CreateQuestMap supplies the map and gives it its models before it is initialized. RankUp is
 * bracketed by RankUpCommand, with which ScenePresenter blocks taps.
 */
using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Presenter.EXBossQuest;

/// <summary>Sets up the list and the buttons, then the map, and finally presents a newly earned emblem.</summary>
public sealed class UIPresenter : MainQuest.UIPresenter
{
    [Inject]
    readonly EXBossQuestMapModels _models;

    [Inject]
    readonly Model.EXBossQuest.SceneModel _sceneModel;

    readonly View.EXBossQuest.UIView _view;
    QuestGroupMaster? _questGroupMaster;

    public UIPresenter(View.EXBossQuest.UIView view)
        : base(view) => _view = view;

    protected override MainQuestMapModels Models => _models;
    protected override QuestGroupMaster? Group => _questGroupMaster;

    public override async Task Initialize()
    {
        // CreateQuestMap reads this through Group and builds nothing while it is null.
        _questGroupMaster = _sceneModel.QuestGroupMaster;
        _view.PrologueButton.Initialize(
            _sceneModel.StoryCode,
            SceneCodes.EXBossQuest,
            null,
            addHistory: false,
            isLock: false,
            isActive: true
        );
        _view.PrologueButton.SetAssetPaths(_sceneModel.AssetPaths);
        _view.SetSDScale(SDObject);
        _view.ChapterList.Initialize();
        _view.EmblemButton.Initialize();
        try
        {
            using var hold = HoldScreen();
            // BGPresenter ends this wait, even if its load fails.
            await Wait.While(() => _sceneModel.IsLoading, Gone);
            await base.Initialize();
        }
        finally
        {
            // Cleared in both models, and after a failure too, so that the same win isn't treated
            // as new on the next visit.
            _sceneModel.SetClearedQuestCode("");
            SceneModel.SetClearedQuestCode("");
        }
        // The hold ended with the try block, so the effect can manage its own holds and wait for a
        // tap.
        if (_sceneModel.IsChangeEmblem)
            await RankUp();
    }

    protected override async Task CreateQuestMap()
    {
        if (Group is not { } group)
            return;
        // Searches inactive objects too, since the map may not be active yet.
        if ((await _view.CreateQuestMap(group.MapAssetName))?.GetInChildren<MapPresenter>(inactive: true) is not { } map)
        {
            Log.Error($"The map {group.MapAssetName} is missing.");
            return;
        }
        MapPresenter = map;
        // The models must be set first: Initialize reads the stage's quests from them.
        map.SetMapModels(_models);
        map.Initialize(group, SDObject);
        SetBGM(group.MapBgmName);
    }

    /// <summary>Presents the new emblem, then reports it to the server. If that fails, it is presented again on the next visit.</summary>
    async Task RankUp()
    {
        _sceneModel.RankUpCommand.Send(true);
        try
        {
            // Read before SetNewEmblemItemCode, while the model still gives the old emblem. A
            // player without one gets an empty code, for which the effect hides the old icon.
            var data = new EmblemDialogData
            {
                CurrentCode = _sceneModel.CurrentEmblemAssetName ?? "",
                CurrentPoint = _sceneModel.EmblemPoint,
            };
            _sceneModel.SetNewEmblemItemCode();
            // The same property now gives the new emblem.
            data.NextCode = _sceneModel.CurrentEmblemAssetName ?? "";
            await _view.EmblemRankUp.ShowRankUpEffect(data);
            using var hold = HoldScreen();
            await _view.EmblemButton.ShowRankUpEffect();
            // Only reported after both effects have finished.
            await _sceneModel.UpdateEmblem();
        }
        finally
        {
            // Sent on failure too; otherwise the tap guard would stay over the screen.
            _sceneModel.RankUpCommand.Send(false);
        }
    }
}
