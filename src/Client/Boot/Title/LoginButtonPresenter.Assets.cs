/*
 * Acts on each change of the asset check state while the title is enabled. WAIT_PLAYER leads to a
 * question or straight to FINISH, and a yes sets DOWNLOAD, which opens the download scene. FINISH
 * reads the master tables, then the user data that follows them, caches assets and enters the
 * game. The answers about the download write a state or rearm the button, and the subscription
 * made in OnEnabled brings a new state back here.
 */
using System.Numerics;
using Mirel.MVRP;
using Tarvo.Core;
using Tarvo.Model;
using Tarvo.Model.Title;
using static Tarvo.Data.Enum.Shared.ClientErrorEnum;

namespace Tarvo.Presenter.Title;

// Responds to the state of the assets: asks the player, starts the download, or leads into the game.
public sealed partial class LoginButtonPresenter
{
    /// <summary>More than a catalog needs, even while it replaces another one.</summary>
    const long RoomForCatalog = 4 << 20;

    [Inject]
    readonly AfterLogin _afterLogin;

    void OnChangeAssetUpdateCheckState(ASSET_UPDATE_CHECK_STATE state)
    {
        switch (state)
        {
            case ASSET_UPDATE_CHECK_STATE.CATALOG_UPDATE_FAILED:
                AskForCacheClear();
                break;
            // A size of 0 skips the question and goes on to FINISH; from 1 byte on, the case below
            // asks.
            case ASSET_UPDATE_CHECK_STATE.WAIT_PLAYER when _titleSceneModel.TotalDownloadSize < 1:
                _titleSceneModel.AssetUpdateCheckState = ASSET_UPDATE_CHECK_STATE.FINISH;
                break;
            case ASSET_UPDATE_CHECK_STATE.WAIT_PLAYER:
                ConfirmDownloadProcess(_titleSceneModel.TotalDownloadSize);
                break;
            case ASSET_UPDATE_CHECK_STATE.DOWNLOAD:
                LoadScene(SceneCodes.Download, drawTips: false);
                SetProgress(TitleProgress.NONE);
                break;
            case ASSET_UPDATE_CHECK_STATE.FINISH:
                LoadNextSceneAsync().Forget();
                break;
            case ASSET_UPDATE_CHECK_STATE.FAILED:
                TellFailedAssets();
                break;
        }
    }

    /// <summary>
    /// Agreeing only starts the clear, whose result arrives as a state in CacheClearEnd. Declining
    /// resets that state and reloads the title at once.
    /// </summary>
    void AskForCacheClear() =>
        ShowSimpleDialog(
                GetSimpleMessageDialogData(TitleMessages.CATALOG_UPDATE_FAILED)!,
                () => ClearCache().Forget(),
                () =>
                {
                    _menuDialogModels.TitleMenuDialogModel.CacheClearState = CACHE_CLEAR_STATE.NONE;
                    ReloadTitle();
                }
            )
            .Forget();

    async Task ClearCache()
    {
        using var hold = HoldLoading();
        await _menuDialogModels.CacheClearAfterFailedCatalog();
    }

    /// <summary>Reports only a cache clear after a failed catalog update. The menu reports its own.</summary>
    void CacheClearEnd(CACHE_CLEAR_STATE state)
    {
        // NONE also arrives when the callback below resets the state, and must not open another
        // message.
        if (state == CACHE_CLEAR_STATE.NONE || _titleSceneModel.AssetUpdateCheckState != ASSET_UPDATE_CHECK_STATE.CATALOG_UPDATE_FAILED)
            return;
        var isComplete = state == CACHE_CLEAR_STATE.COMPLETE;
        ShowSimpleMessage("確認", isComplete ? "キャッシュクリアが完了しました。" : "キャッシュクリアに失敗しました。", () =>
            {
                _menuDialogModels.TitleMenuDialogModel.CacheClearState = CACHE_CLEAR_STATE.NONE;
                if (isComplete)
                    AddressableLoader.I.ClearAll("");
                ReloadTitle();
            })
            .Forget();
    }

    void ConfirmDownloadProcess(long size)
    {
        var data = new SimpleMessageDialogData
        {
            TitleText = "ダウンロード確認",
            MessageText = "ゲームデータのダウンロードを行います。\nよろしいですか？\n" + Model.Title.SceneModel.SizeText(size),
            YesButtonLabel = "はい",
            NoButtonLabel = "いいえ",
            Buttons = ButtonMode.BUNDLE_YES_NO,
            DialogSize = new Vector2(1272, 500),
        };
        ShowSimpleDialog(data, OnClickConfirmDownload, OnClickCancelDownload).Forget();
    }

    void OnClickConfirmDownload() => _titleSceneModel.AssetUpdateCheckState = ASSET_UPDATE_CHECK_STATE.DOWNLOAD;

    /// <summary>Restores the old versions, so that the next tap compares with them.</summary>
    void OnClickCancelDownload()
    {
        // The tap that led here disabled the login button, so the player needs it back.
        Rearm();
        _titleSceneModel.ResetAssetUpdateCheckState();
        AccessPoint.RestoreVersionCheckerAccessPoint();
    }

    void TellFailedAssets()
    {
        var code = ClientError.GetClientErrorCode();
        // A better connection wouldn't help here, so this case gets its own message without the
        // advice to retry.
        if (code.Contains(GetIPErrorCode, StringComparison.Ordinal))
            ShowSimpleMessage("エラー", "このゲームは日本国内からのみご利用になれます", () => LoadScene(SceneCodes.Title, drawTips: false))
                .Forget();
        else
        {
            // RoomForCatalog is 4 << 20 = 4,194,304; with less free space the advice concerns the
            // disk, otherwise the connection.
            var advice = Storage.Folder.FreeSpace < RoomForCatalog ? DiskNotice.Advice : "※通信環境の良いところでお試しください";
            ShowSimpleMessage(
                    "アセット更新失敗",
                    $"アセットの更新に失敗したため\nタイトル画面を再読込します。\n{advice}{code}",
                    ReloadTitle
                )
                .Forget();
        }
        // The messages above aren't awaited, so the report goes out without waiting for the player
        // to close them.
        if (code.Length > 0)
            ClientError.SendClientErrorToCrashReport();
    }

    /// <summary>Called when everything is downloaded. Reads the master tables, loads the first screen's assets, and goes there.</summary>
    async Task LoadNextSceneAsync()
    {
        // Neither catch takes an OperationCanceledException, so a cancelled run ends without a
        // message and without rearming the button.
        try
        {
            AccessPoint.SaveAccessPoint();
            SetProgress(TitleProgress.UNZIP_MASTER, 0, AccessPoint.ReleaseVersion.MasterSplitCount);
            // The block releases the loading hold before HoldScreen begins below; an early return
            // releases it too.
            using (HoldLoading())
            {
                // On false, ReadMaster has already started the size check again, so there is
                // nothing left to do here.
                if (!await ReadMaster())
                    return;
                await _systemModel.LoadAfterMasterUserDatas();
                // The message about a failed load may have led to a new title meanwhile.
                if (IsGone || !await _afterLogin.CacheAssets(_tutorialManager, Gone))
                    return;
            }
            SetProgress(TitleProgress.NONE);
            // Held to the end of the try block, so until LoadNextScene has completed or thrown.
            using var hold = HoldScreen();
            await _afterLogin.LoadNextScene(_sceneManager, _tutorialManager);
        }
        catch (ConnectionErrorException error)
        {
            // The player has been told.
            Log.Error(error.Message);
            Rearm();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            DialogManager.ShowSimpleNetworkErrorMessage().Forget();
        }
    }

    /// <returns>False if the tables are damaged. They are deleted, and the download is offered again.</returns>
    async Task<bool> ReadMaster()
    {
        try
        {
            await _systemModel.LoadMasterJson();
            // GetDownloadSize plans the tutorial's files only in the stage before the full
            // download, so their data is read only then.
            if (!_tutorialManager.IsFinishTutorial && _tutorialManager.IsBeforeDownloadState)
                await _systemModel.LoadTutorialDataJson();
            return true;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            _systemModel.CrashReports.SendErrorLog(error);
            // Delete before calculating the size, so that the tables count as missing and are
            // offered again. If GetDownloadSize throws, the exception leaves this method and is
            // handled in LoadNextSceneAsync.
            _systemModel.DeleteMasterFile();
            await GetDownloadSize();
            return false;
        }
    }
}
