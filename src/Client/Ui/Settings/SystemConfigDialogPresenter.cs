using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Sound, notices, picture and questions. What is changed holds at once; it is saved when the dialog is closed, in whatever way.</summary>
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

    /// <summary>Also when the program ends, or an error leads to the title.</summary>
    protected override void OnDisabled() => _configModel.Save();
}
