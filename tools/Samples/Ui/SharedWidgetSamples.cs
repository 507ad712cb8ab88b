/*
 * Shows currency headers with one to four slots, a reread button with and without its lock, and a
 * chat list. Currencies builds its whole column in one go. Chat builds its tree in the constructor
 * but fills the list in OnStarted, where the list makes Row objects from the template and then
 * hands each a message through UpdateItem.
 */
using Tarvo.Interface;
using Tarvo.Presenter;

namespace Tarvo.View;

sealed class SharedWidgetSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("currencies", Currencies);
        Samples.Add("chat-messages", () => Ui.Layer("Chat", Ui.Desk(), new Chat()));
    }

    static SceneObject Currencies()
    {
        // Indexed by slot, so it needs as many entries as the widest header has slots, which is
        // four.
        int[] amounts = [12_480, 1_234_567_890, 0, 300];
        var column = Ui.Column();
        for (var count = 1; count <= 4; count++)
        {
            var header = new CurrencyHeaderView().Sized(1200, 60);
            foreach (var (i, slot) in header.CreateCurrencyInfos(count).Index())
            {
                // The search includes inactive objects, because the item is only switched on at
                // the end of this loop.
                var item = slot.GetInChildren<CurrencyInfoItemView>(inactive: true)!;
                // A lone slot has no side. With three slots the positions are Left, Center and
                // Right; with two, only Left and Right occur.
                var position =
                    count == 1 ? CurrencyInfoItemView.POSITION.None
                    : i == 0 ? CurrencyInfoItemView.POSITION.Left
                    : i == count - 1 ? CurrencyInfoItemView.POSITION.Right
                    : CurrencyInfoItemView.POSITION.Center;
                // The first two slots use the overload with a flag, true for the first and false
                // for the second. Later slots use the one without it, and take the coin icon
                // instead of the gem.
                if (i < 2)
                    item.Initialize(i == 0, amounts[i], position);
                else
                    item.Initialize(amounts[i], position);
                item.CreateIcon().Get<ItemIconPresenter>()!.Initialize(i < 2 ? "item_0001_gem_blue_a" : "item_0002_coin_a", 0, false);
                item.SetActive(true);
            }
            column.Put(header);
        }
        var reread = new SharePrologueRereadButtonView();
        var locked = new SharePrologueRereadButtonView();
        locked.SetLockIcon(true);
        column.Put(Ui.Row(reread, locked));
        column.Place.Stretch();
        return Ui.Layer("Currencies", Ui.Desk(), column);
    }

    sealed class Chat : Component
    {
        readonly ChatMessagesView _chat = new(new ObjectTemplate("Row", static () => new Row().Object));

        public Chat()
        {
            Place.Stretch(500, 60, 500, 60);
            var inside = Ui.Layer("Inside", _chat);
            inside.Place.Stretch(48, 48, 48, 48);
            var panel = Ui.Panel("チャット").Put(inside);
            panel.Place.Stretch();
            this.Put(panel);
        }

        /// <summary>
        /// The list is initialized first, then its row objects are created and added, and the
        /// messages come last because they need rows to go into.
        /// </summary>
        protected override void OnStarted()
        {
            // Six characters and seventy more make a text of 76, long enough to try wrapping.
            _chat.Initialize("こんばんは。" + new string('あ', 70));
            _chat.AddListItems(_chat.CreateListItems());
            // Thirty messages try the scrolling. Each holds a colour tag, to show how a row treats
            // markup typed by a player.
            _chat.UpdateItemData([
                .. Enumerable
                    .Range(1, 30)
                    .Select(static i => new MessageDTO { PlayerName = $"プレイヤー{i}", Content = "夜市で会おう <color=red>ね</color>" }),
            ]);
        }
    }

    sealed class Row : Component, IScrollItem
    {
        /// <summary>
        /// Names and messages come from players, so markup is off in both labels and a tag in the
        /// text is shown as written.
        /// </summary>
        readonly Label _name = new("", Type.Heading) { Markup = false };
        readonly Label _content = new("", Type.Note) { Markup = false };

        public Row()
        {
            this.Sized(780, 96).Put(Ui.ListCell(null, _name, _content).Sized(780, 96));
        }

        /// <summary>
        /// Requires a MessageDTO, as the cast throws for any other type. The index is not used.
        /// </summary>
        public void UpdateItem(object data, int index) =>
            (_name.Text, _content.Text) = (((MessageDTO)data).PlayerName, ((MessageDTO)data).Content);
    }
}
