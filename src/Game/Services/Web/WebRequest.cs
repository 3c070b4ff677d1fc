using System.Text;

namespace Brindlemoor.Game;

public enum WebRequestMethod { Get = 0, Post = 1, Put = 2, Delete = 3, Head = 4 }

/// <summary>A question to a server. What its class declares is the body.</summary>
public abstract class WebRequest<T>(WebRequestMethod method, string url, string apiKey, int timeout = 0) where T : WebResponse, new()
{
    public string Url => url;
    /// <summary>In seconds; 0 for the usual patience.</summary>
    public int Timeout => timeout;
    public string ApiKey => apiKey;
    public WebRequestMethod Method => method;
    /// <summary>By this the server knows a question that it has answered already; empty where repeating does no harm.</summary>
    internal string Mark { get; init; } = "";
    /// <summary>Only sent, never kept.</summary>
    internal string Password { get; init; } = "";

    /// <summary>As JSON in UTF-8.</summary>
    public byte[] Body => WebJson.Write(this);
}

/// <summary>What came back. Whatever goes wrong makes it a failure, so that each question ends for whoever asked.</summary>
public abstract class WebResponse
{
    /// <summary>The status of the web; 0 when nothing came that can be read.</summary>
    public long ResponseCode { get; private set; }
    public bool IsSucceeded { get; private set; }

    /// <summary>Ends it without a server.</summary>
    public void SetResponseCode(long code) => (ResponseCode, IsSucceeded) = (code, false);

    /// <exception cref="FormatException">The text isn't what was asked for.</exception>
    public void Set(long code, byte[] body)
    {
        // Who is sent elsewhere hasn't reached the server: so do networks that want a login first.
        if (code is < 200 or >= 300 and < 400) code = 0;
        var isSucceeded = code is > 0 and < 400;
        if (isSucceeded && body.Length > 0) Parse(code, Encoding.UTF8.GetString(body));
        (ResponseCode, IsSucceeded) = (code, isSucceeded);
    }

    /// <summary>Takes what it wants from the text of a success.</summary>
    protected virtual void Parse(long code, string text) { }
}

/// <summary>An answer without anything in it.</summary>
public class EmptyResponse : WebResponse;

/// <summary>An answer whose keys are the names of the class's own properties.</summary>
public abstract class KeyResponse : WebResponse
{
    /// <summary>Only a plain success has something to say.</summary>
    protected virtual bool TakesAnyCode => false;

    protected override void Parse(long code, string text)
    {
        if (code == 200 || TakesAnyCode) WebJson.Fill(this, text);
    }
}

/// <summary>An answer that is one record.</summary>
public class ItemResponse<T> : WebResponse where T : class, new()
{
    public T? Data { get; private set; }

    protected override void Parse(long code, string text)
    {
        if (code == 200) Data = WebJson.ReadItem<T>(text);
    }
}

/// <summary>An answer that is a list of records.</summary>
public class ListResponse<T> : WebResponse where T : class, new()
{
    public List<T> Items { get; private set; } = [];

    protected override void Parse(long code, string text)
    {
        if (code == 200) Items = WebJson.ReadList<T>(text);
    }
}
