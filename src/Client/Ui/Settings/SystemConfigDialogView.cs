/*
 * Puts four ready-made pages in one place and lets a tab above switch each of them on and off. The
 * pages come from outside, and the view knows nothing of their settings.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The settings of this device, in four tabs.</summary>
public sealed class SystemConfigDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly (CustomToggle Tab, SceneObject Page)[] _pages;

    public SystemConfigDialogView(SceneObject sound, SceneObject notice, SceneObject graphic, SceneObject dialog)
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _pages = [(Ui.Tab("サウンド"), sound), (Ui.Tab("通知"), notice), (Ui.Tab("表示"), graphic), (Ui.Tab("確認"), dialog)];
        var pages = new SceneObject("Pages").Put(sound, notice, graphic, dialog);
        // Room for three rows, the most on a page here: 3 × 104 + 2 × 24 = 360.
        pages.Place.Size = new(SettingRow.Width, 364);
        Body(
            Ui.Dialog(
                "設定",
                SettingRow.Width + 140,
                784,
                Ui.Tabs([.. _pages.Select(static page => page.Tab)]).Sized(SettingRow.Width, 68),
                pages,
                Ui.Buttons(_closeButton)
            )
        );
        // Each tab switches only its own page, so showing one at a time relies on one tab being
        // on.
        foreach (var (tab, page) in _pages)
            tab.ValueObservable.Subscribe(isOn => page.Active = isOn);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
}
