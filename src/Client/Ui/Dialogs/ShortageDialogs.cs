/*
 * Defines the shortage messages and picks the one that fits a quest's price. All creates the
 * messages, and For fetches one by name from a presenter that has them and fills in its
 * placeholder. For a stamina price that isn't short, For adds the hint that switching off the
 * quest buff is enough; for other prices it names the item.
 */
using Tarvo.Model;
using Tarvo.Presenter;

namespace Tarvo.Shared;

/// <summary>The messages for players who can't pay for a quest, by name.</summary>
public static class ShortageDialogs
{
    /// <summary>
    /// These names are both the DataUniqueName of a message and the key it is fetched by, so both
    /// uses must keep to the same constant.
    /// </summary>
    public const string ASK_RECOVER_STAMINA = "ASK_RECOVER_STAMINA";
    public const string SHOTAGE_ITEM = "SHOTAGE_ITEM";
    /// <summary>
    /// Not chosen by For. Besides YES and NO it has a DECIDE button, labelled as going without the
    /// buff, so whoever shows it has three answers to handle.
    /// </summary>
    public const string QUEST_BUFF_ASK_RECOVER_STAMINA = "QUEST_BUFF_ASK_RECOVER_STAMINA";

    /// <summary>
    /// Each placeholder is written into an OriginMessage below and passed to About by For. A
    /// message that lacks its placeholder would have no place for the text.
    /// </summary>
    const string ItemName = "[ITEM_NAME]";
    const string OtherWay = "[OTHER_WAY]";

    /// <param name="presenter">Has all of these messages. They name the missing item, since the shops have several kinds of ticket.</param>
    public static SimpleMessageDialogData For(BasePresenter presenter, QuestPrice price) =>
        price.IsStamina
            ? presenter
                .GetSimpleMessageDialogData(ASK_RECOVER_STAMINA)!
                .About(OtherWay, price.IsShort ? "" : "　クエストバフを切れば足ります。")
            : presenter.GetSimpleMessageDialogData(SHOTAGE_ITEM)!.About(ItemName, price.Item?.Name);

    /// <summary>
    /// Creates new objects at each read, so changes to one set of messages don't reach another.
    /// </summary>
    public static IEnumerable<SimpleMessageDialogData> All =>
        [
            new()
            {
                DataUniqueName = ASK_RECOVER_STAMINA,
                TitleText = "スタミナ不足",
                OriginMessage = $"スタミナが足りません。\n回復しますか？{OtherWay}",
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = "回復する",
                NoButtonLabel = "やめる",
            },
            new()
            {
                DataUniqueName = SHOTAGE_ITEM,
                TitleText = "アイテム不足",
                OriginMessage = $"「{ItemName}」が足りません。\nショップで手に入ります。",
                Buttons = ButtonMode.OK,
            },
            new()
            {
                DataUniqueName = QUEST_BUFF_ASK_RECOVER_STAMINA,
                TitleText = "スタミナ不足",
                MessageText = "クエストバフを使うには、スタミナが足りません。\n回復しますか？　バフなしではじめることもできます。",
                Buttons = ButtonMode.YES | ButtonMode.NO | ButtonMode.DECIDE,
                YesButtonLabel = "回復する",
                NoButtonLabel = "やめる",
                DecButtonLabel = "バフなし",
            },
        ];
}
