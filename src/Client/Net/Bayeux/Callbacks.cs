namespace Faye;

/// <summary>Runs when the client has come as far as it was asked to.</summary>
public delegate void FayeCallback();

/// <summary>Takes the server's answer to a message, whatever it says.</summary>
public delegate void SendCallback(Message reply);

/// <summary>Takes the server's confirmation that a channel isn't sent any more.</summary>
public delegate void UnsubscriptionCallback(Message reply);
