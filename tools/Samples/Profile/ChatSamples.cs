/*
 * Shows the chat view filled by hand with rooms, messages, channels and stamps. Three samples
 * share one component, and its two flags open the channel list or the stamps on top of the same
 * conversation. The tables and stamps are set before the view is copied, and the overlays are
 * opened last.
 */
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Shared;

sealed class ChatSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("chat", static () => new Sample());
        Samples.Add("chat-channels", static () => new Sample { ShowsChannels = true });
        Samples.Add("chat-stamps", static () => new Sample { ShowsStamps = true });
    }

    /// <summary>The chat's parts without its presenter, which would call the server.</summary>
    sealed class Sample : Component
    {
        [Inject]
        readonly MessageModel _model;

        public bool ShowsChannels { get; init; }
        public bool ShowsStamps { get; init; }

        protected override void OnCreated()
        {
            Place.Stretch();
            this.Put(Ui.Backdrop(Land.Meadow, 5));
            SetTables();
            var view = ObjectTemplate.Of<ChatDialogView>().Copy<ChatDialogView>(this);
            view.SetChannelName("CH 1");
            view.Rooms.UpdateItemData([new() { Id = 1, Name = "ほしあかり広場" }, new() { Id = 2, Name = "そうだん小屋" }]);
            view.Messages.Initialize("書きかけの言葉");
            // The list items are created and added before UpdateItemData gives them their
            // messages.
            view.Messages.AddListItems(view.Messages.CreateListItems());
            // The second text is ten characters repeated six times, which makes sixty. The fourth
            // message has no words and carries a stamp instead.
            view.Messages.UpdateItemData([
                Said(1, "other", "こんばんは！"),
                Said(2, "other", string.Concat(Enumerable.Repeat("六十文字の長い話です", 6))),
                Said(3, "", "ぼくもいま来たところ。"),
                Said(4, "other", "", "stamp_word_0001"),
            ]);
            _model.SetLoginFayeChannel(new() { Channel = 1 });
            // The remainder by 4 makes the traffic run 1, 2, 3, 0 and again, so eight channels
            // show each of these values twice.
            if (ShowsChannels)
                view.Channels.ShowChannels([
                    .. Enumerable
                        .Range(1, 8)
                        .Select(static n => new FayeChannelDTO { Channel = n, TrafficType = (FayeChannelDTO.Traffic)(n % 4) }),
                ]);
            if (ShowsStamps)
                view.Stamps.Show();
        }

        void SetTables()
        {
            WholeWorld.World.SetTables();
            // Every fifth stamp, at index 4, 9 and so on, is marked as new, so both looks appear
            // in the list.
            _model.SetStamps([
                .. WholeWorld
                    .World.Rows<StampMaster>()
                    .Select(static (row, index) => new StampDTO { Code = row.Code, IsNew = index % 5 == 4 }),
            ]);
        }

        /// <summary>
        /// The unit number is padded to four digits, so 1 gives the icon "unit_0001". The
        /// collection level is the last row of its table, which must not be empty.
        /// </summary>
        static MessageDTO Said(int unit, string who, string words, string stamp = "") =>
            new()
            {
                PlayerDisplayId = who,
                PlayerName = "灯台守のソウタロ",
                PlayerIcon = $"unit_{unit:D4}",
                PlayerTitle = "title_0003",
                PlayerCollectionRank = 128,
                PlayerCollectionLevelCode = WholeWorld.World.Rows<CollectionLevelMaster>()[^1].Code,
                Time = "12/31 23:59",
                Content = words,
                StampCode = stamp,
            };
    }
}
