using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Shared;

/// <summary>The opening story of the event that content belongs to, for all-out battles and tournaments.</summary>
public abstract class PreloadEventStory : PreloadStoryScript
{
    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly EventOpenSaveModel _eventOpenSaveModel;

    /// <summary>The content being opened; null if the screen is entered without any.</summary>
    protected abstract string? KindCode { get; }

    protected override IReadOnlyList<string> FindUnseen() =>
        KindCode is { } code
        && _eventMasterModel.GetEventContentsMasterByKindCode(code) is { } content
        && _eventMasterModel.GetEventSectionMastersByEventCode(content.EventCode) is [var section, ..]
        && !_eventOpenSaveModel.IsStoryContains(section.StartStoryCode)
            ? [section.StartStoryCode]
            : [];

    protected override void MarkSeen(string storyCode) => _eventOpenSaveModel.AddStoryCode(storyCode);
}
