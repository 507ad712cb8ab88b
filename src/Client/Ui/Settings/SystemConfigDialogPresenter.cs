using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The settings for sound, notifications, graphics and questions. Changes apply at once, and are saved on closing.</summary>
public sealed class SystemConfigDialogPresenter : BaseDialogPresenter<SystemConfigDialogView>
{
    [Inject]
    readonly SystemConfigModel _configModel;

    public SystemConfigDialogPresenter()
        : this(
            new SystemConfigDialogView(
                new SoundConfigPresenter(),
                new NoticeConfigPresenter(),
                new GraphicConfigPresenter(),
                new DialogConfigPresenter()
            )
        ) { }

    SystemConfigDialogPresenter(SystemConfigDialogView view)
        : base(view) => AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data) { }

    /// <summary>Also called when the program ends, or when an error leads to the title screen.</summary>
    protected override void OnDisabled() => _configModel.Save();
}
