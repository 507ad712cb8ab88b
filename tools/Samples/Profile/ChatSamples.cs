using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;
using Tarvo.View;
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
        readonly ChatMessagesView _messages = new(ObjectTemplate.Of<ChatMessageChildPresenter>());
        readonly ChatSelectChannelDialogPresenter _channels = new();
        readonly ChatStampsPresenter _stamps = new();

        [Inject]
        readonly MessageModel _model;

        [Inject]
        readonly StampMasterModel _stampMasterModel;

        [Inject]
        readonly UnitMasterModel _unitMasterModel;

        [Inject]
        readonly CollectionMastersModel _collectionMastersModel;

        [Inject]
        readonly PlayerMasterModel _playerMasterModel;

        public bool ShowsChannels { get; init; }
        public bool ShowsStamps { get; init; }

        protected override void OnCreated()
        {
            Place.Stretch();
            this.Put(Ui.Backdrop(Land.Meadow, 5));
            SetTables();
            var view = new ObjectTemplate("Chat", () => new ChatDialogView(_messages, _channels, _stamps)).Copy<ChatDialogView>(this);
            view.SetChannelName("CH 1");
            view.SetRooms([new() { Id = 1, Name = "ほしあかり広場" }, new() { Id = 2, Name = "そうだん小屋" }]);
            _messages.Initialize("かきかけの ことば");
            _messages.AddListItems(_messages.CreateListItems());
            _messages.UpdateItemData([
                Said(1, "other", "こんばんは！"),
                Said(2, "other", string.Concat(Enumerable.Repeat("六十文字の長い話です", 6))),
                Said(3, "", "ぼくも いま来たところ。"),
                Said(4, "other", "", "stamp_word_0001"),
            ]);
            _model.SetLoginFayeChannel(new() { Channel = 1 });
            if (ShowsChannels)
                _channels.ShowChannels([
                    .. Enumerable
                        .Range(1, 8)
                        .Select(static n => new FayeChannelDTO { Channel = n, TrafficType = (FayeChannelDTO.Traffic)(n % 4) }),
                ]);
            if (ShowsStamps)
                _stamps.Show();
        }

        void SetTables()
        {
            var codes = Enumerable.Range(1, 12).Select(static number => $"stamp_word_{number:D4}").ToList();
            _collectionMastersModel.MastersSetup<CollectionLevelMaster>([new() { Code = "album", Level = 1 }]);
            _unitMasterModel.MastersSetup<UnitMaster>([.. Enumerable.Range(1, 4).Select(Example.UnitMaster)]);
            _playerMasterModel.MastersSetup<TitleMaster>([new() { Code = "title", AssetName = "title_0003" }]);
            _stampMasterModel.MastersSetup<StampMaster>([
                .. codes.Select(static code => new StampMaster
                {
                    Code = code,
                    AssetName = code,
                    StampKind = StampMaster.Kind.Message,
                }),
            ]);
            _model.SetStamps([.. codes.Select(static (code, index) => new StampDTO { Code = code, IsNew = index > 9 })]);
        }

        static MessageDTO Said(int unit, string who, string words, string stamp = "") =>
            new()
            {
                PlayerDisplayId = who,
                PlayerName = "灯台守のソウタロ",
                PlayerIcon = $"unit_{unit:D4}",
                PlayerTitle = "title",
                PlayerCollectionRank = 128,
                PlayerCollectionLevelCode = "album",
                Time = "12/31 23:59",
                Content = words,
                StampCode = stamp,
            };
    }
}
