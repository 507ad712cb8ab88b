/*
 * Fills the dialog of a profile card and carries out its buttons. Initialize shows either the
 * other player's fetched profile, without editing, or the player's own; both go through Show,
 * which sets seals, texts and decorations. Updates of the own profile come back through
 * OnUpdateProfile. For a screenshot, Capture makes a second copy of this presenter, sets it up
 * with InitializeForScreenshot instead of Initialize, waits until it has loaded and destroys it
 * afterwards.
 */
using System.Numerics;
using Mirel.MVRP.Data;
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A player's card, which the caller has fetched. Players can edit and decorate their own, and save it as a picture.</summary>
public sealed partial class ProfileDialogPresenter : BaseDialogPresenter<ProfileDialogView, ProfileDialogData>, IScreenshotObject
{
    /// <summary>Milliseconds until the opening animation of a copy is over.</summary>
    const int CopySettles = 300;

    static readonly Vector2 _spacer = new(20, 20);

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly ProfileDialogModel _profileDialogModel;

    [Inject]
    readonly InputDialogModel _inputDialogModel;

    /// <summary>
    /// Set only by Initialize. It stays false on a screenshot's copy, although that shows the
    /// player's own profile.
    /// </summary>
    bool _isMyProfile;

    public ProfileDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        // CopyId finds this entry by its DataUniqueName, so the two strings have to match.
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = "USER_ID_COPY",
                TitleText = "ID",
                MessageText = "IDをコピーしました。",
                Buttons = ButtonMode.OK,
            }
        );
    }

    /// <summary>
    /// Capture polls this on the copy, so that the picture isn't taken before background and
    /// decorations are there.
    /// </summary>
    bool IsLoading => _view.Card.IsLoading || _decorationPresenters.Exists(static decoration => decoration.IsLoading);

    protected override void Initialize(ProfileDialogData data)
    {
        _isMyProfile = data.IsMyProfile;
        _view.Initialize(_isMyProfile);
        if (!_isMyProfile)
        {
            // The caller has to fetch the profile before opening the dialog. Returning here also
            // keeps updates of the player's own profile from overwriting this card.
            ShowOther(_profileModel.OtherProfile ?? throw new InvalidOperationException("No profile has been fetched."));
            return;
        }
        ShowOwn();
        _profileModel.UpdateProfileCommand.Subscribe(OnUpdateProfile).AddTo(this);
        _view.CopyIdButtonObservable.Subscribe(_ => CopyId()).AddTo(this);
        _view.ChangeNameButtonObservable.Subscribe(_ => ChangeName().Forget()).AddTo(this);
        _view.ChangeCommentButtonObservable.Subscribe(_ => ChangeComment().Forget()).AddTo(this);
        _view.CaptureScreenButtonObservable.Subscribe(_ => Capture().Forget()).AddTo(this);
        SubscribeEditing();
    }

    /// <summary>Shows the player's own card as others see it.</summary>
    public void InitializeForScreenshot(DialogData data)
    {
        // False hides the ID and the buttons for changing the card, although the data is the
        // player's own.
        _view.Initialize(isMy: false);
        _view.SetScreenshotSetting();
        _profileModel.UpdateRankingToggleObservable.Subscribe(_view.SetScreenshotRanking).AddTo(this);
        ShowOwn();
    }

    void ShowOwn()
    {
        // Unlike in ShowOther, no level or power from the profile is passed on; the two presenters
        // are only set up for the player's own card.
        _view.CollectorRank.Initialize();
        _view.TotalPower.Initialize(0, isMy: true);
        Show(_profileModel.Profile);
    }

    void ShowOther(ProfileDTO profile)
    {
        _view.CollectorRank.SetCollectorRank(profile.CollectionBookLevel, profile.CollectionLevelCode);
        _view.TotalPower.Initialize(profile.TotalPower, isMy: false);
        Show(profile);
    }

    void Show(ProfileDTO profile)
    {
        // The order matters: InitializeProfileSeals looks up masters for the slots that this call
        // fills. The other way round, it would use the codes of the card shown before.
        _profileDialogModel.SetProfileSeals(profile.ProfileSeals);
        _profileDialogModel.InitializeProfileSeals();
        SetContent(profile);
        InitializeDecorations(profile);
    }

    void SetContent(ProfileDTO profile)
    {
        _view.SetContent(profile);
        _view.Icon.Initialize(profile);
        // An empty code means that no title is worn, so there is nothing to look up.
        _view.Title.SetDataByMaster(profile.TitleCode.Length > 0 ? _profileModel.GetTitleMasterByCode(profile.TitleCode) : null);
        _view.Emblem.Initialize(profile.EmblemCode);
    }

    void OnUpdateProfile(ProfileDTO profile)
    {
        // Rebuilding destroys all widgets, and unsaved edits with them, so an update without new
        // decorations only refreshes the texts.
        if (_profileModel.IsUpdateProfileDecorations)
            InitializeDecorations(profile);
        // Cleared only after it was read; left set, it would make the next change of a name
        // rebuild the decorations too.
        _profileModel.ResetIsUpdateProfileDecorations();
        SetContent(profile);
    }

    // --- texts

    void CopyId()
    {
        Device.Current.Clipboard = _profileModel.Profile.DisplayId;
        ShowSimpleDialog(GetSimpleMessageDialogData("USER_ID_COPY")!).Forget();
    }

    Task ChangeName() => Write(ProfileModel.MAX_NAME_COUNT, _profileModel.Profile.PlayerName, _profileModel.UpdateName);

    Task ChangeComment() => Write(ProfileModel.MAX_COMMENT_COUNT, _profileModel.Profile.Comment, _profileModel.UpdateComment);

    /// <summary>Keeps the input dialog open until the server has answered. An empty input changes nothing.</summary>
    async Task Write(int limit, string text, Func<string, Task> save)
    {
        // The input model has to know limit and current text before its dialog opens.
        _inputDialogModel.Initialize(limit, text);
        var (dialog, button) = await _dialogManager.Show(new DialogData(), _inputDialogModel.DialogPrefab!);
        try
        {
            // The server removes blanks at both ends.
            if (button.IsAdmit() && _inputDialogModel.InputCharacter.Trim() is { Length: > 0 } written)
                await save(written).Succeeds();
        }
        finally
        {
            // Runs after a cancelled or empty input and after an exception as well, so the dialog
            // can't stay open.
            _dialogManager.Hide(dialog);
        }
    }

    // --- screenshot

    async Task Capture()
    {
        if (_screenshot is null)
            return;
        // Released when the method ends, in whatever way.
        using var hold = HoldBackKey();
        _view.SetActiveModal(true);
        var copy = ObjectTemplate.Of<ProfileDialogPresenter>().Copy<ProfileDialogPresenter>(_screenshot.ScreenshotCanvasTransform);
        try
        {
            // The copy subscribes to the ranking toggle in here, so this must come before the
            // toggle is sent in the next step, or the copy would miss it.
            copy.InitializeForScreenshot(new ProfileDialogData());
            _profileModel.UpdateRankingToggle(_view.IsRankingShown);
            // If this dialog goes away during either wait, Gone ends it, and the finally block
            // still removes the copy.
            await Wait.Delay(CopySettles, unscaled: true, token: Gone);
            await Wait.While(() => copy.IsLoading, Gone);
            // Turns the callback of the capture into something to await. A null result shows no
            // message.
            var saved = new TaskCompletionSource<SaveMediaResult?>();
            _screenshot.CaptureScreen(_view.DialogSize, _spacer, saved.SetResult);
            if (await saved.Task is { } result)
                Utility.ShowToast(MessageOf(result), Object.Id);
        }
        finally
        {
            // The copy hangs on the screenshot canvas and can disappear on its own, just as this
            // dialog can during the waits.
            if (!copy.IsGone)
                copy.Object.Destroy();
            if (!IsGone)
                _view.SetActiveModal(false);
        }
    }

    /// <summary>
    /// The permission is checked first: without it, the player is told so whatever IsSuccess says.
    /// </summary>
    static string MessageOf(SaveMediaResult result) =>
        result switch
        {
            { Permission: not GalleryPermission.Granted } => "画像の保存が許可されていません",
            { IsSuccess: true } => "ピクチャに画像を保存しました",
            _ => "画像を保存できませんでした",
        };
}
