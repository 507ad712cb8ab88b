/*
 * Holds the client's subscriptions by channel name and hands incoming messages to their callbacks.
 * Set creates a Channel on the first Subscribe for a name and binds the subscription to it at
 * once, so a channel in the dictionary has a subscription, which Subscriptions and Unsubscribe
 * rely on. DistributeMessage finds the channel by its exact name and triggers its callback.
 */
namespace Faye;

/// <summary>A channel and its subscription. The constants are the protocol's meta channels.</summary>
public sealed class Channel(string name)
{
    public const string HANDSHAKE = "/meta/handshake";
    public const string CONNECT = "/meta/connect";
    public const string SUBSCRIBE = "/meta/subscribe";
    public const string UNSUBSCRIBE = "/meta/unsubscribe";
    public const string DISCONNECT = "/meta/disconnect";

    public string Name => name;
    public Subscription? Subscription { get; private set; }

    public void Bind(Subscription subscription) => Subscription = subscription;

    public void Unbind() => Subscription = null;

    public void Trigger(Message message) => Subscription?.Callback(message);

    /// <summary>The channels that a client is subscribed to. Each has one subscription, which a new one replaces.</summary>
    public sealed class Set
    {
        readonly Dictionary<string, Channel> _channels = [];

        /// <summary>
        /// Evaluated lazily over the live dictionary, so a loop over it must not add channels.
        /// </summary>
        public IEnumerable<Subscription> Subscriptions => _channels.Values.Select(static channel => channel.Subscription!);

        public List<string> Keys() => [.. _channels.Keys];

        public bool HasSubscription(string name) => _channels.ContainsKey(name);

        public void Subscribe(string name, Subscription subscription)
        {
            if (!_channels.TryGetValue(name, out var channel))
                _channels[name] = channel = new(name);
            channel.Bind(subscription);
        }

        public void Subscribe(IEnumerable<string> names, Subscription subscription)
        {
            foreach (var name in names)
                Subscribe(name, subscription);
        }

        /// <returns>False if there was no subscription to the channel.</returns>
        public bool Unsubscribe(string name)
        {
            // Leaves the dictionary first, so the channel can't be found there without a
            // subscription.
            if (!_channels.Remove(name, out var channel))
                return false;
            channel.Subscription!.Subscribed = false;
            channel.Unbind();
            return true;
        }

        /// <summary>
        /// Unlike Unsubscribe, leaves the subscription's Subscribed flag as it is; the caller
        /// resets it.
        /// </summary>
        public void Remove(string name) => _channels.Remove(name);

        /// <summary>
        /// A message for a name that isn't in the set is dropped, such as one that arrives after
        /// Unsubscribe.
        /// </summary>
        public void DistributeMessage(Message message) => _channels.GetValueOrDefault(message.Channel)?.Trigger(message);
    }
}
