using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.QuestList;
using KIND = Tarvo.Data.Enum.Scene.QuestListBalloonKindEnum.KIND;

namespace Tarvo.Presenter.QuestList;

/// <summary>The common parts of the hub's featured buttons.</summary>
public abstract class PickUpPresenter : BasePresenter
{
    [Inject]
    readonly QuestModel _questModel;

    protected PickUpPresenter(KIND balloon)
    {
        View = new(balloon);
        View.Object.Add(this);
    }

    [Inject]
    protected QuestMasterModel QuestMasterModel { get; private set; }

    protected PickUpContentView View { get; }

    /// <param name="end">Null or <see cref="DateTime.MaxValue"/> if there is no end.</param>
    protected void Show(QuestPickUpMaster pickUp, string name, DateTime? end, Action onClick)
    {
        var now = ServerTime.Now;
        var remainTime =
            !pickUp.NonRemainTime && end is { } last && last != DateTime.MaxValue && last >= now
                ? "あと " + Period.RemainingText(last, now)
                : "";
        View.Initialize(pickUp.AssetName, name, remainTime);
        View.PickUpButtonObservable.Subscribe(_ => onClick()).AddTo(this);
    }

    /// <summary>Returns false if a quest has to be won first, and tells the player which one.</summary>
    protected bool CheckReleased(string releaseQuestCode)
    {
        if (_questModel.IsReleasedBy(releaseQuestCode))
            return true;
        Utility.ShowToast(QuestTexts.OpensAfterWithCategory(QuestMasterModel, releaseQuestCode), Object.Id);
        return false;
    }
}
