/*
 * Offers the current mini game's opening story until its code is in the event save, where MarkSeen
 * puts it.
 */
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Shared;

/// <summary>Plays the opening story of the current mini game.</summary>
public sealed class PreloadMiniGameTopScene : PreloadStoryScript
{
    [Inject]
    readonly MiniGameMasterModel _miniGameMasterModel;

    [Inject]
    readonly EventOpenSaveModel _eventOpenSaveModel;

    /// <summary>
    /// An empty list covers both cases with nothing to play: no game is available now, or its story
    /// is already saved.
    /// </summary>
    protected override IReadOnlyList<string> FindUnseen() =>
        _miniGameMasterModel.GetAvailableMaster(ServerTime.Now) is { } game && !_eventOpenSaveModel.IsStoryContains(game.StartStoryCode)
            ? [game.StartStoryCode]
            : [];

    protected override void MarkSeen(string storyCode) => _eventOpenSaveModel.AddStoryCode(storyCode);
}
