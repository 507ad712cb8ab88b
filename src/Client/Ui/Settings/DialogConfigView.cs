/*
 * Shows two switches for the questions before item boxes are used, filled by Initialize and read
 * through one stream each.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The questions before item boxes are opened.</summary>
public sealed class DialogConfigView : BaseView
{
    readonly CustomToggle _onUseItemBoxNoticeOnItemListToggle = Ui.Switch();
    readonly CustomToggle _onUseItemBoxNoticeOnCharacterListToggle = Ui.Switch();

    public DialogConfigView()
    {
        // Fills the area that the parent gives to the page.
        Place.Stretch();
        this.Put(
            SettingRow.Page(
                SettingRow.Switch("アイテム一覧での確認", "アイテムの箱を開ける前にたずねる", _onUseItemBoxNoticeOnItemListToggle),
                SettingRow.Switch("強化での確認", "ユニットの強化に箱を使う前にたずねる", _onUseItemBoxNoticeOnCharacterListToggle)
            )
        );
    }

    public Observable<bool> ItemListNoticeObservable => _onUseItemBoxNoticeOnItemListToggle.Changed;
    public Observable<bool> CharacterListNoticeObservable => _onUseItemBoxNoticeOnCharacterListToggle.Changed;

    /// <summary>
    /// Set without notifying, so that filling the page sends nothing through the streams above and
    /// the stored values aren't written back.
    /// </summary>
    public void Initialize(SystemConfig config)
    {
        _onUseItemBoxNoticeOnItemListToggle.SetWithoutNotify(config.IsUseItemBoxNoticeOnItemList);
        _onUseItemBoxNoticeOnCharacterListToggle.SetWithoutNotify(config.IsUseItemBoxNoticeOnCharacterList);
    }
}
