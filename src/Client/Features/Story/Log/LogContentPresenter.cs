/*
 * Connects the scrolling list to a log line's view, passing on the speaker and message of the item
 * it is given.
 */
using Tarvo.Interface;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>One line of the log.</summary>
public sealed class LogContentPresenter : BasePresenter, IScrollItem
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<LogContentPresenter>();

    readonly LogContentView _view = new();

    public LogContentPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index)
    {
        // The list's items must be LogLine objects; others fail at this cast.
        var entry = ((LogLine)itemData).Entry;
        _view.UpdateItem(index);
        _view.Show(entry.SpeakerName, entry.Message);
    }
}
