using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Title;

namespace Tarvo.Shared;

// The download of the rest of the game. Up to here the device has only what the first steps show.
sealed partial class TutorialDirector
{
    [Inject]
    readonly Model.Title.SceneModel _titleSceneModel;

    [Inject]
    readonly SystemModel _systemModel;

    async Task<NextScreen?> Download(CancellationToken token)
    {
        // The title screen hands over only when it has found nothing to download, and has loaded the first assets.
        if (IsOn(SceneCodes.Title))
            return GoOn();
        await Insist(MeasureDownload, token);
        if (_titleSceneModel.TotalDownloadSize > 0)
            return await ShowDownloadConfirmDialog(Model.Title.SceneModel.SizeText(_titleSceneModel.TotalDownloadSize));
        _state.SetNextState();
        _titleSceneModel.AssetUpdateCheckState = ASSET_UPDATE_CHECK_STATE.FINISH;
        await CacheAssetAfterNameTutorial(token);
        NextTutorial().Forget();
        return null;
    }

    async Task MeasureDownload()
    {
        using var hold = ScreenHolds.Current.Loading(Gone);
        await _titleSceneModel.GetAllDownloadSize();
    }

    /// <summary>Asks for the download, which the game needs. A player who refuses can return to the title, or is asked again.</summary>
    async Task<NextScreen?> ShowDownloadConfirmDialog(string size)
    {
        while (!await Agrees(TutorialMessages.DownloadConfirm(size)))
        {
            if (await ShowReturnTitleConfirmDialog())
                return null;
        }
        _systemModel.SetTitleProggress(TitleProgress.NONE, 0, 0);
        _titleSceneModel.AssetUpdateCheckState = ASSET_UPDATE_CHECK_STATE.DOWNLOAD;
        HideUnderDialogTapGuard();
        return new(SceneCodes.Download);
    }

    /// <returns>Whether the player has left for the title. The next login continues from here.</returns>
    async Task<bool> ShowReturnTitleConfirmDialog()
    {
        if (!await Agrees(TutorialMessages.ReturnTitleConfirm))
            return false;
        _titleSceneModel.ResetAssetUpdateCheckState();
        Scenes!.LoadScene(SceneCodes.Title).Forget();
        return true;
    }

    static async Task<bool> Agrees(SimpleMessageDialogData question)
    {
        var dialogs = Dialogs;
        var (dialog, button) = await dialogs.ShowSimpleMessage(question);
        dialogs.Hide(dialog);
        return button.IsAdmit();
    }

    async Task CacheAssetAfterNameTutorial(CancellationToken token)
    {
        _systemModel.SetTitleProggress(TitleProgress.NONE, 0, 0);
        using var progress = _systemModel.TitleProgressObservable.Subscribe(_cover.SetProgressText);
        AssetWarehouseManager.I.Clear();
        await AssetWarehouseManager.I.CachingWithLogin(token);
        token.ThrowIfCancellationRequested();
        _systemModel.SetTitleProggress(TitleProgress.NONE, 0, 0);
    }
}
