using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Presenter.QuestList;

/// <summary>A button of the hub that is unlocked by the story. Before that, a tap shows why it is locked.</summary>
public abstract class ContentButtonPresenter(CustomButton button) : BasePresenter
{
    const string ComingSoon = "近日追加予定です。追加をお楽しみに！";

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    protected ApplicationConfigModel ApplicationConfig { get; private set; }

    [Inject]
    protected QuestMasterModel QuestMasterModel { get; private set; }

    /// <summary>The quest that has to be won first; empty for none.</summary>
    protected abstract string ReleaseQuestCode { get; }

    /// <summary>Whether there is something to play at the moment.</summary>
    protected virtual bool IsAvailable => true;

    protected abstract void Go();

    public void Initialize()
    {
        var (isLock, isAvailable) = (!_questModel.IsReleasedBy(ReleaseQuestCode), IsAvailable);
        button.Disable = isLock || !isAvailable;
        button.Object.GetInChildren<BadgePresenter>(inactive: true)?.Object.Active = !button.Disable;
        button
            .Clicked.Subscribe(_ =>
            {
                if (!isAvailable)
                    Utility.ShowToast(ComingSoon, Object.Id);
                else if (isLock)
                    Utility.ShowToast(QuestTexts.OpensAfterWithCategory(QuestMasterModel, ReleaseQuestCode), Object.Id);
                else
                    Go();
            })
            .WhileEnabled(this);
    }
}
