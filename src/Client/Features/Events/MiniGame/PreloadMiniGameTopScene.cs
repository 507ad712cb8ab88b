using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Shared;

/// <summary>The story behind the mini game that is open now.</summary>
public sealed class PreloadMiniGameTopScene : PreloadStoryScript
{
    [Inject]
    readonly MiniGameMasterModel _miniGameMasterModel;

    [Inject]
    readonly EventOpenSaveModel _eventOpenSaveModel;

    protected override IReadOnlyList<string> FindUnseen() =>
        _miniGameMasterModel.GetAvailableMaster(ServerTime.Now) is { } game && !_eventOpenSaveModel.IsStoryContains(game.StartStoryCode)
            ? [game.StartStoryCode]
            : [];

    protected override void MarkSeen(string storyCode) => _eventOpenSaveModel.AddStoryCode(storyCode);
}
