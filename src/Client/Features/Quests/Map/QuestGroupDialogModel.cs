using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>Lists the quests of a group over a map. The caller sets all three values.</summary>
public sealed class QuestGroupDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<QuestGroupDialogPresenter>();

    /// <summary>Empty outside events.</summary>
    public string EventCode { get; private set; } = "";
    public string QuestGroupCode { get; private set; } = "";
    public bool IsAdventureEvent { get; private set; }

    public void SetEventCode(string eventCode) => EventCode = eventCode;

    public void SetQuestGroupCode(string questGroupCode) => QuestGroupCode = questGroupCode;

    public void SetIsAdventureEvent(bool isAdventureEvent) => IsAdventureEvent = isAdventureEvent;
}
