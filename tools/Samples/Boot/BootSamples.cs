/*
 * Registers samples of the title screen, the download screen, the seal binder and the title
 * dialogs. Each entry pairs a name with a factory or a dialog template, so screens are built only
 * when their factory is called. The title screens share the Title builder and differ only in
 * progress text and login button.
 */
using Tarvo.Presenter;
using Tarvo.Presenter.Download;
using Tarvo.Presenter.Title;
using Tarvo.Shared;
using Tarvo.View.Download;
using Tarvo.View.Title;

namespace Tarvo.Boot;

sealed class BootSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("title", 3, static () => Title("", true));
        // A progress text with login disabled shows the title still at work, whereas the sample
        // above has no text and can begin.
        Samples.Add("title-progress", 3, static () => Title("ゲームデータを解凍しています (2/5)", false));
        Samples.Add("title-splash", static () =>
        {
            var splash = new SplashScreenView();
            splash.SetNews("世界を描いています… 40%", .43f);
            return splash;
        });
        Samples.Add("download", static () =>
        {
            var progress = new ProgressView();
            progress.SetMainProgress(.423f);
            progress.SetActiveTitleProgress(false);
            return Ui.Layer("Download", new DownloadBackground(), new DownloadTipsImagePresenter(), new ArrowButtonsPresenter(), progress);
        });
        Samples.Add("seal-binder", static () => Ui.Layer("Binder", new DownloadBackground(), new FullBinder()));
        Samples.AddDialog("title-menu", ObjectTemplate.Of<MenuDialogPresenter>());
        Samples.AddDialog("title-terms", ObjectTemplate.Of<FirstShowTermsOfServiceDialogPresenter>());
        // The cast gives the collection expression a type, which foreach needs. Each row becomes
        // one dialog, so "quit" is registered as "title-quit"; a new name must differ from those
        // used above, such as "menu" and "terms". The message data is created during registration,
        // not when a dialog opens.
        foreach (
            var (name, data) in (ReadOnlySpan<(string, SimpleMessageDialogData)>)
                [
                    ("quit", QuitQuestion.Ask),
                    ("update", TitleMessages.Update),
                    ("catalog-failed", TitleMessages.CatalogUpdateFailed),
                    ("save-data", TitleMessages.SaveDataCorrupt),
                    ("save-restored", TitleMessages.SaveDataRestored),
                    ("login-lost", TitleMessages.LoginLost),
                    ("player-missing", TitleMessages.PlayerMissing("100001")),
                    ("played-elsewhere", TitleMessages.PlayedElsewhere),
                    ("running-already", TitleMessages.RunningAlready),
                    ("delete-data", TitleMessages.ClearUserData),
                    ("inherit", TitleMessages.Inherit),
                ]
        )
            Samples.AddDialog("title-" + name, ObjectTemplate.Of<SimpleMessageDialogPresenter>(), data);
    }

    static SceneObject Title(string progress, bool canBegin)
    {
        var (back, button, information) = (new BgView(), new LoginButtonView(), new InformationView());
        back.ShowBackground("").Forget();
        button.EnableLoginButton(canBegin);
        information.UpdateVersionText("version: 1.0.0");
        information.SetProgressText(progress);
        // Empty text also hides the progress part, so callers need no separate flag for it.
        information.SetActiveTitleProgress(progress.Length > 0);
        return Ui.Layer("Title", back, button, information, new OptionButtonView());
    }

    sealed class FullBinder : Component
    {
        readonly SealBinderPresenter _binder = new();

        public FullBinder() => this.Put(_binder);

        protected override void OnCreated() =>
            _binder.SetData([
                .. Enumerable.Range(1, 4).Select(i => new ObjectTemplate($"Seal{i}", () => AddressStandIns.Of($"seal_3d_{i:D4}"))),
            ]);
    }
}
