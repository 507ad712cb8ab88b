namespace Faye;

/// <summary>Called when the client has connected or subscribed.</summary>
public delegate void FayeCallback();

/// <summary>Called with the server's reply to a message, successful or not.</summary>
public delegate void SendCallback(Message reply);

/// <summary>Called with the server's confirmation that the client has unsubscribed from a channel.</summary>
public delegate void UnsubscriptionCallback(Message reply);
