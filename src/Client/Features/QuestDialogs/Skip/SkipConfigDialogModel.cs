using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>How many times to skip a quest. The caller reads the number after the dialog has closed.</summary>
public sealed class SkipConfigDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<SkipConfigDialogPresenter>();

    public QuestMaster? QuestMaster { get; private set; }
    public QuestDTO? Quest { get; private set; }
    public int SkipNum { get; set; }

    public void Initialize(QuestMaster questMaster, QuestDTO? quest) => (QuestMaster, Quest, SkipNum) = (questMaster, quest, 1);
}
