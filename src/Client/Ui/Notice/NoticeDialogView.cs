/*
 * Lays out the news dialog: a panel with a title, a message, the area for the web page, three tabs
 * and a close button. It holds no logic of its own. The presenter listens to the observables, puts
 * the web page into BodyTransform and sets the message while the page loads or when it fails.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The news in three tabs.</summary>
public sealed class NoticeDialogView : DialogView
{
    readonly CustomToggle _allTabToggle = Ui.Tab("すべて");
    readonly CustomToggle _eventTabToggle = Ui.Tab("イベント");
    readonly CustomToggle _importantTabToggle = Ui.Tab("重要");
    readonly Label _messageText = Ui.Text(Type.Body);

    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public NoticeDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _messageText.Place.Stretch(60, 160, 60, 160);
        // BodyTransform is declared further down but already exists here, since property
        // initialisers run before the constructor's body.
        BodyTransform.Place.Stretch(56, 172, 40, 144);
        _closeButton.Place.Pin(.5f, 0).At(0, 44).Sized(416, 104);
        var tabs = Ui.Tabs(_allTabToggle, _eventTabToggle, _importantTabToggle);
        tabs.Place.Pin(.5f, 1).At(0, -60).Sized(1100, 68);
        var panel = Ui.Panel("お知らせ", _messageText, BodyTransform, tabs, _closeButton).Sized(1320, 980);
        panel.Place.At(0, -20);
        Body(panel);
    }

    /// <summary>The parent of the web page.</summary>
    public SceneObject BodyTransform { get; } = new("Page");
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>Sends whether the tab is selected, then each change.</summary>
    public Observable<bool> AllTabObservable => _allTabToggle.ValueObservable;
    public Observable<bool> EventTabObservable => _eventTabToggle.ValueObservable;
    public Observable<bool> ImportantTabObservable => _importantTabToggle.ValueObservable;

    /// <summary>
    /// Replaces the whole text, so an empty string clears it.
    /// </summary>
    public void SetMessage(string message) => _messageText.Text = message;
}
