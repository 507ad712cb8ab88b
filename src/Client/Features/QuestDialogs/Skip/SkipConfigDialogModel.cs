using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>How many times a quest is to be skipped. The opener reads the number once the dialog has closed.</summary>
public sealed class SkipConfigDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<SkipConfigDialogPresenter>();

    public QuestMaster? QuestMaster { get; private set; }
    public QuestDTO? Quest { get; private set; }
    public int SkipNum { get; set; }

    public void Initialize(QuestMaster questMaster, QuestDTO? quest) => (QuestMaster, Quest, SkipNum) = (questMaster, quest, 1);
}
